import { MKButton } from '@/components/atoms/MKButton';
import { MKView } from '@/components/atoms/MKView';
import { searchTexts } from '@/localization/texts/searchTexts';
import { NAV_HORIZONTAL_PAD } from '@/styles/headers';

/** Nothing is known like this; the shopper may search for it all the same. */
export const EmptySuggestions = ({ onPressViewSearchBtn }: { onPressViewSearchBtn: () => void }) => (
  <MKView backgroundColor="white" pAllpx={NAV_HORIZONTAL_PAD}>
    <MKButton onPress={onPressViewSearchBtn} text={searchTexts.viewSearchResults} />
  </MKView>
);
