import { localeModule } from '@/platform/locale';

/** The catalogue regions that the shop serves. */
export const LocaleRegions = { US: 'US', CN: 'CN', CA: 'CA', GB: 'GB' } as const;
export type LocaleRegions = (typeof LocaleRegions)[keyof typeof LocaleRegions];
export type AppLanguage = 'en' | 'zh';

export const LOCALE_REGIONS: ReadonlySet<string> = new Set(Object.values(LocaleRegions));
export const LOCALE_LANGUAGES: ReadonlySet<string> = new Set<AppLanguage>(['en', 'zh']);

const isRegion = (value: string): value is LocaleRegions => LOCALE_REGIONS.has(value);
const isLanguage = (value: string): value is AppLanguage => LOCALE_LANGUAGES.has(value);

/** Determined on first import and fixed for the whole run, because text tables, requests and stores depend on it. */
const runLocale = chooseLocale();

/**
 * Reads the device's language and region. If the shop doesn't support one of them, the nearest supported one is used
 * and stored. If storing fails, that is repeated at the next start.
 */
function chooseLocale(): { language: AppLanguage; region: LocaleRegions } {
  const reported = localeModule.language.toLowerCase();
  const language = isLanguage(reported) ? reported : reported.includes('zh') ? 'zh' : 'en';
  if (language !== reported) localeModule.setAppLanguage(language).catch(() => {});

  if (isRegion(localeModule.region)) return { language, region: localeModule.region };
  const region = language === 'zh' ? LocaleRegions.CN : LocaleRegions.US;
  localeModule.setAppRegion(region).catch(() => {});
  return { language, region };
}

/** The catalogue region of this run. A change takes effect through a restart. */
export const getCatalogRegion = (): LocaleRegions => runLocale.region;

/** The app language of this run. A change takes effect through a restart. */
export const getLanguage = (): AppLanguage => runLocale.language;

const CURRENCIES: Record<string, string> = { CN: 'CNY', CA: 'CAD', GB: 'GBP' };

export const getCurrencyCodeFromRegion = (region: string = getCatalogRegion()): string =>
  CURRENCIES[region] ?? 'USD';

const LANGUAGE_CODES = { US: 'en-US', CN: 'zh-CN', CA: 'en-GB', GB: 'en-GB' } as const;

/** The language in which the platform answers. It follows the region, not the app language. */
export const getLanguageCode = () => LANGUAGE_CODES[getCatalogRegion()];

/** The content service has entries in two languages only. */
export const getLanguageCodeForContentAPI = () => (getLanguageCode() === 'zh-CN' ? 'zh-CN' : 'en-US');

export type LocalizationHeaders = {
  'Accept-Language': string;
  'OV-Country': string;
  'OV-Currency': string;
};

/** The language always follows the run's region, also when the caller asks for another region's data. */
export const getLocalizationHeaders = (region: string = getCatalogRegion()): LocalizationHeaders => ({
  'Accept-Language': getLanguageCode(),
  'OV-Country': region,
  'OV-Currency': getCurrencyCodeFromRegion(region),
});

/** The locale for checking postal codes. */
export const getPostalLocale = () => {
  const region = getCatalogRegion();
  return region === 'CN' ? 'any' : region;
};

/** Canadian prices carry a label, since their sign alone reads as US dollars. */
export const getShouldPrependCurrencyCode = (): boolean => getCatalogRegion() === 'CA';
