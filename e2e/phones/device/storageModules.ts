import { storage } from './host.ts';

const storeOf = (name: string) => (storage[name] ??= {});
const plain = storeOf('plain');
const keychain = storeOf('keychain');

const openEncrypted = ({ id }: { id: string }) => {
  const store = storeOf(`encrypted/${id}`);
  return {
    getString: (key: string) => store[key],
    set: (key: string, value: string) => void (store[key] = value),
    remove: (key: string) => delete store[key],
  };
};

const hybridObjects: Record<string, object> = {
  MMKVFactory: { initializeMMKV: () => undefined, createMMKV: openEncrypted },
  MMKVPlatformContext: { getAppGroupDirectory: () => undefined, getBaseDirectory: () => '/' },
};

export const storageModules = {
  RNCAsyncStorage: {
    multiGet(keys: string[], reply: (error: null, entries: unknown[]) => void) {
      const entries = keys.map(key => [key, plain[key] ?? null]);
      reply(null, entries);
    },
    multiSet(entries: [string, string][], reply: (error: null) => void) {
      Object.assign(plain, Object.fromEntries(entries));
      reply(null);
    },
  },
  /** Where earlier versions of the app have kept their state. */
  RNSensitiveInfo: { getItem: async (key: string) => keychain[key] ?? null },
  NitroModules: {
    install() {
      const NitroModulesProxy = { createHybridObject: (name: string) => hybridObjects[name] };
      Object.assign(globalThis, { NitroModulesProxy });
    },
  },
};
