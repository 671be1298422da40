import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { itemIsLanguage } from '@/localization/localeChoices';
import type { LocaleLanguageItem, LocaleRegionItem } from '@/localization/localeChoices';

export const LocaleSelectionRow = ({ item }: { item: LocaleLanguageItem | LocaleRegionItem }) => (
  <>
    <MKImage aria-hidden image={item.icon} mRpx={12} resizeMode="contain" size={32} />
    <MKText text={itemIsLanguage(item) ? item.name : `${item.name} - ${item.currencyLabel}`} />
  </>
);
