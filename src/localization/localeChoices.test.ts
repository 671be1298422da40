import type * as LocaleChoices from './localeChoices';
import { inLocale } from './testing/inLocale';

test('offers regions and languages in the language of the app', () => {
  const choices = inLocale({ language: 'zh' }, () =>
    jest.requireActual<typeof LocaleChoices>('./localeChoices'),
  );
  expect(choices.REGIONS.map(item => [item.localeRegion, item.icon, item.name, item.currencyLabel])).toEqual([
    ['US', 'usaRegion', '美国', 'USD$'],
    ['CN', 'chinaRegion', '中国', 'CN¥'],
    ['CA', 'canadaRegion', '加拿大', 'CAD$'],
    ['GB', 'ukRegion', '英国', 'GBP£'],
  ]);
  expect(choices.LANGUAGES.map(item => [item.language, item.icon, item.name])).toEqual([
    ['en', 'usaRegion', '英语'],
    ['zh', 'chinaRegion', '中文'],
  ]);
  expect([choices.LANGUAGES[0]!, choices.REGIONS[0]!].map(choices.itemIsLanguage)).toEqual([true, false]);
});
