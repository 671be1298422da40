import type { AppLanguage, LocaleRegions } from '../locale';

type TestLocale = { region?: LocaleRegions; language?: AppLanguage };

/** Loads modules afresh as they run in a region and language, which are fixed when the app starts. */
export function inLocale<T>({ region = 'US', language = 'en' }: TestLocale, load: () => T): T {
  let loaded: T | undefined;
  jest.isolateModules(() => {
    jest.doMock('@/platform/locale', () => ({ localeModule: { region, language } }));
    loaded = load();
  });
  jest.dontMock('@/platform/locale');
  return loaded as T;
}
