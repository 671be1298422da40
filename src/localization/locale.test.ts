import type * as Locale from './locale';
import { inLocale } from './testing/inLocale';

const load = () => jest.requireActual<typeof Locale>('./locale');

function startWith(language: string, region: string) {
  const localeModule = {
    language,
    region,
    setAppLanguage: jest.fn().mockRejectedValue(new Error('disk full')),
    setAppRegion: jest.fn().mockRejectedValue(new Error('disk full')),
  };
  let locale = {} as ReturnType<typeof load>;
  jest.isolateModules(() => {
    jest.doMock('@/platform/locale', () => ({ localeModule }));
    locale = load();
  });
  return {
    run: `${locale.getLanguage()}/${locale.getCatalogRegion()}`,
    stored: [...localeModule.setAppLanguage.mock.calls, ...localeModule.setAppRegion.mock.calls].flat(),
  };
}

test.each([
  // reported language and region, the run's own, what is stored for the next start
  ['en', 'US', 'en/US', []],
  ['zh', 'GB', 'zh/GB', []],
  ['en-US', 'CA', 'en/CA', ['en']],
  ['zh-Hant-TW', 'TW', 'zh/CN', ['zh', 'CN']],
  ['zh-Hans-CN', 'FR', 'zh/CN', ['zh', 'CN']],
  ['fr-FR', 'FR', 'en/US', ['en', 'US']],
  ['zh', 'us', 'zh/CN', ['CN']],
  ['', '', 'en/US', ['en', 'US']],
])('a device that reports "%s" and "%s" starts as %s', (language, region, run, stored) => {
  expect(startWith(language, region)).toEqual({ run, stored });
});

test.each([
  // platform language code, currency, content language, postal locale, currency label before prices
  ['US', 'en-US', 'USD', 'en-US', 'US', false],
  ['CN', 'zh-CN', 'CNY', 'zh-CN', 'any', false],
  ['CA', 'en-GB', 'CAD', 'en-US', 'CA', true],
  ['GB', 'en-GB', 'GBP', 'en-US', 'GB', false],
] as const)('%s sends its own headers, whatever the app language', (region, ...facts) => {
  const [code, currency, content, postal, label] = facts;
  for (const language of ['en', 'zh'] as const) {
    const locale = inLocale({ region, language }, load);
    expect(locale.getLocalizationHeaders()).toEqual({
      'Accept-Language': code,
      'OV-Country': region,
      'OV-Currency': currency,
    });
    expect(locale.getLanguageCodeForContentAPI()).toBe(content);
    expect(locale.getPostalLocale()).toBe(postal);
    expect(locale.getShouldPrependCurrencyCode()).toBe(label);
  }
});

test('headers for another region keep the language of the run', () => {
  expect(inLocale({ region: 'CN' }, load).getLocalizationHeaders('US')).toEqual({
    'Accept-Language': 'zh-CN',
    'OV-Country': 'US',
    'OV-Currency': 'USD',
  });
});
