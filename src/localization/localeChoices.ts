import { getCatalogRegion, getLanguage } from './locale';
import type { AppLanguage, LocaleRegions } from './locale';
import { localeTexts } from './texts/localeTexts';

type FlagIcon = 'usaRegion' | 'chinaRegion' | 'canadaRegion' | 'ukRegion';

export type LocaleRegionItem = {
  localeRegion: LocaleRegions;
  isSelected: boolean;
  icon: FlagIcon;
  name: string;
  currencyLabel: string;
};

export type LocaleLanguageItem = {
  language: AppLanguage;
  isSelected: boolean;
  icon: FlagIcon;
  name: string;
};

export const itemIsLanguage = (item: LocaleLanguageItem | LocaleRegionItem): item is LocaleLanguageItem =>
  'language' in item;

const REGION_ICONS: Record<string, FlagIcon> = { CN: 'chinaRegion', CA: 'canadaRegion', GB: 'ukRegion' };

export const getCountryIconFromCatalogRegion = (region: string = getCatalogRegion()): FlagIcon =>
  REGION_ICONS[region] ?? 'usaRegion';

export const getCountryIconFromLanguage = (language: string = getLanguage()): FlagIcon =>
  language === 'zh' ? 'chinaRegion' : 'usaRegion';

const regionItem = (localeRegion: LocaleRegions, name: string): LocaleRegionItem => ({
  localeRegion,
  isSelected: false,
  icon: getCountryIconFromCatalogRegion(localeRegion),
  name,
  currencyLabel: localeTexts.currencyLabels[localeRegion],
});

const languageItem = (language: AppLanguage, name: string): LocaleLanguageItem => ({
  language,
  isSelected: false,
  icon: getCountryIconFromLanguage(language),
  name,
});

/** The regions that a shopper can choose, in the order in which they are offered. */
export const REGIONS: readonly LocaleRegionItem[] = [
  regionItem('US', localeTexts.unitedStates),
  regionItem('CN', localeTexts.china),
  regionItem('CA', localeTexts.canada),
  regionItem('GB', localeTexts.unitedKingdom),
];

/** The languages that a shopper can choose, in the order in which they are offered. */
export const LANGUAGES: readonly LocaleLanguageItem[] = [
  languageItem('en', localeTexts.english),
  languageItem('zh', localeTexts.chinese),
];
