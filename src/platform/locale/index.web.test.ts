import type * as WebLocale from './index.web';
import type { LocaleModule } from './types';

type Browser = { languages: string[]; localStorage?: Partial<Storage> };

function startIn({ languages, localStorage }: Browser): LocaleModule {
  Object.defineProperty(globalThis, 'navigator', {
    configurable: true,
    value: { language: languages[0], languages },
  });
  Object.defineProperty(globalThis, 'localStorage', {
    configurable: true,
    get: () => {
      if (!localStorage) throw new Error('The browser forbids its storage');
      return localStorage;
    },
  });
  Object.defineProperty(globalThis, 'document', { configurable: true, value: { documentElement: {} } });
  let started: LocaleModule | undefined;
  jest.isolateModules(() => {
    started = jest.requireActual<typeof WebLocale>('./index.web').localeModule;
  });
  return started!;
}

test('a stored choice comes back at the next start', async () => {
  const kept = new Map<string, string>();
  const localStorage = {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, value: string) => void kept.set(key, value),
  };
  const first = startIn({ languages: ['en', 'en-GB'], localStorage });
  expect([first.language, first.region]).toEqual(['en', 'GB']);

  await first.setAppLanguage('zh');
  await first.setAppRegion('CN');
  const second = startIn({ languages: ['en', 'en-GB'], localStorage });
  expect([second.language, second.region, document.documentElement.lang]).toEqual(['zh', 'CN', 'zh']);
});

test('starts without storage, and says when a choice could not be kept', async () => {
  const locale = startIn({ languages: ['zh-Hans-CN'] });
  expect([locale.language, locale.region]).toEqual(['zh-Hans-CN', 'CN']);
  await expect(locale.setAppRegion('US')).rejects.toThrow('forbids');
});
