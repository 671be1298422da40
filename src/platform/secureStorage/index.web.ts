import { decrypt, encrypt } from './webCipher';
import type { Sealed } from './webCipher';
import { readEntry, removeEntry, writeEntry } from './webDatabase';
import type { SecureStorage } from './types';

export type { SecureStorage };

export function openSecureStorage(id: string): SecureStorage {
  const entry = (key: string) => `${id}/${key}`;

  return {
    async read(key) {
      const sealed = await readEntry<Sealed>('sealed', entry(key));
      return sealed && decrypt(sealed);
    },
    async write(key, value) {
      await writeEntry('sealed', entry(key), await encrypt(value));
    },
    async remove(key) {
      await removeEntry('sealed', entry(key));
    },
  };
}
