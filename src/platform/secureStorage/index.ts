import { createMMKV } from 'react-native-mmkv';
import type { MMKV } from 'react-native-mmkv';

import { getUniqueDeviceId } from '@/platform/device/uniqueId';

import type { SecureStorage } from './types';

export type { SecureStorage };

/** The cipher uses only this many bytes of the key. */
const KEY_LENGTH = 16;

export function openSecureStorage(id: string): SecureStorage {
  let opened: Promise<MMKV> | undefined;
  const open = () => {
    opened ??= getUniqueDeviceId().then(deviceId =>
      createMMKV({ id, encryptionKey: deviceId.slice(0, KEY_LENGTH) }),
    );
    opened.catch(() => (opened = undefined));
    return opened;
  };

  return {
    id,
    read: async key => (await open()).getString(key),
    write: async (key, value) => (await open()).set(key, value),
    remove: async key => void (await open()).remove(key),
    async copyTo(target, key) {
      const value = (await open()).getString(key);
      if (value !== undefined) await target.write(key, value);
    },
  };
}
