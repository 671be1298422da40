import { createHash, randomUUID } from 'node:crypto';

import { EventEmitter, NativeModule, SharedObject, SharedRef } from './expoClasses.ts';
import { ExpoSharing } from './files.ts';
import { IOS, launch, restart } from './host.ts';
import { ExpoFetchModule } from './network.ts';
import { hideSplash } from './screen.ts';

const nothing = () => undefined;

type Encoding = { encoding: 'hex' | 'base64' };

/** What a phone can't tell is null here, as it is there, and not undefined. */
const modules: Record<string, object> = {
  ExpoApplication: {
    androidId: IOS ? null : '0123456789abcdef',
    getIosIdForVendorAsync: async () => '00000000-0000-4000-8000-000000000000',
  },
  ExpoAsset: { downloadAsync: async (url: string) => url },
  ExpoClipboard: { setStringAsync: async () => true },
  ExpoCrypto: {
    randomUUID,
    digestStringAsync: async (algorithm: string, text: string, { encoding }: Encoding) =>
      createHash(algorithm.replace('-', '')).update(text).digest(encoding),
  },
  ExpoCryptoAES: { EncryptionKey: SharedObject, SealedData: SharedObject },
  ExpoDevice: { osVersion: IOS ? '18.0' : '15' },
  ExpoFetchModule,
  ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: nothing, loadFontFamilyAsync: nothing },
  ExpoLocalization: {
    getLocales: () => [{ languageTag: 'en-US', languageCode: 'en', regionCode: 'US' }],
  },
  ExpoQuickActions: {
    initial: launch.quickAction ? { title: launch.quickAction } : null,
    setItems: nothing,
  },
  ExpoSharing,
  ExpoSplashScreen: { hide: hideSplash, preventAutoHideAsync: nothing, setOptions: nothing },
  ExpoUpdates: { isEnabled: false },
};

export const expo = {
  EventEmitter,
  NativeModule,
  SharedObject,
  SharedRef,
  reloadAppAsync: async () => restart(),
  modules: Object.fromEntries(
    Object.entries(modules).map(([name, module]) => [name, Object.assign(new NativeModule(), module)]),
  ),
};
