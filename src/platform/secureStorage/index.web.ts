import { usesLocalPlatform } from '@/platform/settings';

import { decrypt, encrypt } from './webCipher';
import type { Sealed } from './webCipher';
import { readEntry, removeEntry, writeEntry } from './webDatabase';
import type { SecureStorage } from './types';

export type { SecureStorage };

/**
 * Browsers encrypt on secure pages only, but a phone opens a developer's server over plain HTTP. There the texts are
 * stored as they are, which is acceptable only for the local platform, whose shoppers are invented.
 */
const isPlain = usesLocalPlatform && !window.isSecureContext;

export function openSecureStorage(id: string): SecureStorage {
  const entry = (key: string, storageId = id) => `${storageId}/${key}`;

  return {
    id,
    async read(key) {
      const stored = await readEntry<Sealed | string>('sealed', entry(key));
      return typeof stored === 'object' ? decrypt(stored) : stored;
    },
    async write(key, value) {
      await writeEntry('sealed', entry(key), isPlain ? value : await encrypt(value));
    },
    async remove(key) {
      await removeEntry('sealed', entry(key));
    },
    async copyTo(target, key) {
      const stored = await readEntry('sealed', entry(key));
      if (stored !== undefined) await writeEntry('sealed', entry(key, target.id), stored);
    },
  };
}
