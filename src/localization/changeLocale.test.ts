import { setAppRegionAndLanguage } from './changeLocale';
import { getCatalogRegion, getLanguage } from './locale';
import { buttonTexts } from './texts/buttonTexts';

const mockSteps: string[] = [];
const mockStep = (name: string) => async (value?: string) => {
  if (value === 'CA') throw new Error('disk full');
  mockSteps.push([name, value].filter(Boolean).join(' '));
};

jest.mock('@/analytics/events', () => ({
  logEventWithParams: (name: string, params: object) =>
    mockSteps.push([name, ...Object.values(params)].join(' ')),
}));
jest.mock('@/platform/restart', () => ({ restartApp: () => mockStep('restart')() }));
jest.mock('@/platform/locale', () => ({
  localeModule: {
    language: 'en',
    region: 'US',
    setAppLanguage: (language: string) => mockStep('language')(language),
    setAppRegion: (region: string) => mockStep('region')(region),
  },
}));

beforeEach(() => mockSteps.splice(0));

test('keeps the choice, then starts the app again; the run itself does not change', async () => {
  await setAppRegionAndLanguage({ localeRegion: 'CN', languageCode: 'zh' });
  expect(mockSteps).toEqual([
    'confirmLanguageChange en zh',
    'confirmRegionChange US CN',
    'language zh',
    'region CN',
    'restart',
  ]);
  expect(buttonTexts.cancel).toBe('取消');
  expect([getLanguage(), getCatalogRegion()]).toEqual(['en', 'US']);
});

test('changes nothing when the choice can’t be kept', async () => {
  const { cancel } = buttonTexts;
  const languageCode = cancel === '取消' ? 'en' : 'zh';
  await expect(setAppRegionAndLanguage({ localeRegion: 'CA', languageCode })).resolves.toBe(false);
  expect(mockSteps.at(-1)).toBe('language en');
  expect(buttonTexts.cancel).toBe(cancel);
});
