import { getLocales } from 'expo-localization';
import { createMMKV } from 'react-native-mmkv';

import type { LocaleModule } from './types';

/** A synchronous store, because the locale must be known before anything else starts. */
const storage = createMMKV({ id: 'locale' });
const [device] = getLocales();

export const localeModule: LocaleModule = {
  language: storage.getString('language') ?? device?.languageTag ?? '',
  region: storage.getString('region') ?? device?.regionCode ?? '',
  setAppLanguage: async language => storage.set('language', language),
  setAppRegion: async region => storage.set('region', region),
  onStoredElsewhere: () => () => undefined,
};
