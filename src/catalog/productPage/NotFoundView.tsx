import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { shopPDPTexts } from '@/localization/texts/shopPDPTexts';
import { rootNavigate } from '@/navigation/rootNavigation';

/** For a product that the platform doesn't know, or can't tell of. */
export const NotFoundView = ({ productName }: { productName?: string }) => (
  <MKContainer alignItems="center" justifyContent="center" shouldAnimate useDefaultPadX>
    <MKText text={shopPDPTexts.productDetailsNotFound} textAlign="center" />
    <MKText bold color="red" mTpx={8} text={productName} textAlign="center" />
    {!!productName && (
      <MKButton
        mTpx={24}
        onPress={() => rootNavigate('SearchResultsScreen', { searchKeyword: productName })}
        text={shopPDPTexts.findSimilarProducts}
        useDefaults
        width="100%"
      />
    )}
  </MKContainer>
);
