import type { SecureStorage } from '@/platform/secureStorage/types';

/** What the phone keeps encrypted, by store and key. Tests fill it, read it, and may let it be stuck or full. */
export const secureRecords = new Map<string, string>();
export const reading = { isStuck: false };
export const writing = { isFull: false };

export const openSecureStorage = (id: string): SecureStorage => ({
  id,
  read: (key: string) =>
    reading.isStuck ? new Promise(() => undefined) : Promise.resolve(secureRecords.get(`${id}/${key}`)),
  async write(key: string, value: string) {
    if (writing.isFull) throw new Error('Full');
    secureRecords.set(`${id}/${key}`, value);
  },
  remove: async (key: string) => void secureRecords.delete(`${id}/${key}`),
  async copyTo(target, key) {
    const value = await this.read(key);
    if (value !== undefined) await target.write(key, value);
  },
});
