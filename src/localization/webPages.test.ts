import { inLocale } from './testing/inLocale';
import type * as WebPages from './webPages';

const pagesIn = (language: 'en' | 'zh') =>
  inLocale({ region: 'GB', language }, () => jest.requireActual<typeof WebPages>('./webPages'));

test('opens the pages of the web site in the language of the app', () => {
  expect(pagesIn('en').getWebViewByKeyword('track-order')).toEqual({
    label: 'TRACK YOUR ORDER',
    url: expect.stringMatching(/[^/]\/en-us\/track-your-order$/),
  });
  expect(pagesIn('zh').getWebViewByKeyword('track-order').url).toMatch(/\/zh-cn\/track-your-order$/);
});

test.each([
  ['terms-and-conditions', 'terms-and-conditions'],
  ['Mirelka用户注册协议', 'terms-and-conditions'],
  ['Mirelka隐私政策', 'privacy-policy'],
  ['anything else', 'privacy-policy'],
] as const)('the document "%s" is the page %s', (label, key) => {
  const { getCNPrivacyTOCLink, getWebViewByKeyword } = pagesIn('zh');
  expect(getCNPrivacyTOCLink(label)).toBe(getWebViewByKeyword(key));
});
