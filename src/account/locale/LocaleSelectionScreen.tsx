import { useState } from 'react';

import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKHeadingWithValue } from '@/components/atoms/MKHeadingWithValue';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { Accordion } from '@/components/molecules/accordion/Accordion';
import { MKSelectableRow } from '@/components/molecules/rows/MKSelectableRow';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { getCatalogRegion, getLanguage } from '@/localization/locale';
import { itemIsLanguage, LANGUAGES, REGIONS } from '@/localization/localeChoices';
import type { LocaleLanguageItem, LocaleRegionItem } from '@/localization/localeChoices';
import { buttonTexts } from '@/localization/texts/buttonTexts';
import { commonTexts } from '@/localization/texts/commonTexts';
import { localeSelectionScreenTexts } from '@/localization/texts/localeSelectionScreenTexts';
import { localeTexts } from '@/localization/texts/localeTexts';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';

import { useChangeLocale } from './useChangeLocale';

type Item = LocaleLanguageItem | LocaleRegionItem;

const ROW_STYLE = { paddingHorizontal: DEFAULT_PAD_HORIZONTAL, paddingVertical: 12 };

const LocaleSelectionRow = ({ item }: { item: Item }) => (
  <>
    <MKImage aria-hidden image={item.icon} mRpx={12} resizeMode="contain" size={32} />
    <MKText text={itemIsLanguage(item) ? item.name : `${item.name} - ${item.currencyLabel}`} />
  </>
);

/** Changes the language and region. The app restarts to apply them. */
export function LocaleSelectionScreen() {
  const setAlertProps = useSetAlertProps();
  const { isChanging, changeLocale } = useChangeLocale();
  const [languageCode, setLanguageCode] = useState(getLanguage);
  const [localeRegion, setLocaleRegion] = useState(getCatalogRegion);
  const hasChanged = languageCode !== getLanguage() || localeRegion !== getCatalogRegion();

  const languages = LANGUAGES.map(item => ({ ...item, isSelected: item.language === languageCode }));
  const regions = REGIONS.map(item => ({ ...item, isSelected: item.localeRegion === localeRegion }));
  const groups = [
    { title: localeTexts.language, subListData: languages },
    { title: `${localeTexts.region} / ${localeTexts.currency}`, subListData: regions },
  ];

  const select = (item: Item) =>
    itemIsLanguage(item) ? setLanguageCode(item.language) : setLocaleRegion(item.localeRegion);

  const askToConfirm = () =>
    setAlertProps({
      ...localeSelectionScreenTexts.generalConfirmSave,
      buttonProps: {
        text: buttonTexts.confirm,
        onPress: () => void changeLocale({ localeRegion, languageCode }),
      },
    });

  return (
    <MKContainer>
      <Accordion<{ title: string; subListData: Item[] }>
        data={groups}
        listItemProps={{
          renderListItem: ({ title, subListData }) => (
            <MKHeadingWithValue title={title} value={subListData.find(item => item.isSelected)!.name} />
          ),
        }}
        subListItemProps={{
          renderSubListItem: ({ subListItem }) => (
            <MKSelectableRow
              isSelected={subListItem.isSelected}
              item={subListItem}
              onPress={select}
              style={ROW_STYLE}
              toggleType="checkmark">
              <LocaleSelectionRow item={subListItem} />
            </MKSelectableRow>
          ),
        }}
      />
      <MKButton
        disabled={!hasChanged || isChanging}
        disableType={isChanging ? 'spin' : 'default'}
        onPress={askToConfirm}
        text={commonTexts.save}
        useBottomDefaults
      />
    </MKContainer>
  );
}
