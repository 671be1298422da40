import { openSecureStorage } from '@/platform/secureStorage';

/** Two separate files on phones, so that a corrupt one doesn't affect the other. */
const records = openSecureStorage('state');
const previousRecords = openSecureStorage('state-previous');

/** The stored state: one encrypted text, and the previous one in case the newest can't be read. */
export function openRecord(key: string) {
  /** Where the newest text lies that is known to be readable. */
  let readable: typeof records | undefined;
  let hasFailedToRead = false;
  let isProtected = false;
  let lastChange: Promise<unknown> = Promise.resolve();

  /** Writes are queued, so that a removed state can't come back. */
  function change<Result>(act: () => Promise<Result>): Promise<Result> {
    const result = lastChange.then(act);
    lastChange = result.catch(() => undefined);
    return result;
  }

  async function readFrom(storage: typeof records) {
    try {
      return await storage.read(key);
    } catch {
      hasFailedToRead = true;
      return undefined;
    }
  }

  /**
   * A phone that was locked at the start may have refused access to its storage. If the stored state is readable by
   * now, this run must not overwrite it.
   */
  async function protectUnread() {
    if (!hasFailedToRead) return;
    hasFailedToRead = false;
    if (await readFrom(records)) isProtected = true;
  }

  return {
    /** Decodes the newest readable text. `decode` returns undefined for a corrupt one. */
    async read<State>(decode: (text: string) => State | undefined): Promise<State | undefined> {
      for (const storage of [records, previousRecords]) {
        const text = await readFrom(storage);
        const state = text ? decode(text) : undefined;
        if (!state) continue;
        readable = storage;
        hasFailedToRead = false;
        return state;
      }
      return undefined;
    },

    write: (text: string) =>
      change(async () => {
        await protectUnread();
        if (isProtected) return;
        // A damaged text must not replace its good copy. If the device is too full for a copy, the new text may still fit in
        // place of the old one.
        if (readable === records) await records.copyTo(previousRecords, key).catch(() => undefined);
        readable = undefined;
        await records.write(key, text);
        readable = records;
      }),

    /** Stops all writes of this run, so that the next start finds the stored state unchanged. */
    protect() {
      isProtected = true;
    },

    /** Deletes everything but the newest text. */
    removeCopy: () =>
      change(async () => {
        readable = undefined;
        await previousRecords.remove(key);
      }),
    remove: () =>
      change(async () => {
        readable = undefined;
        await Promise.all([records.remove(key), previousRecords.remove(key)]);
      }),
  };
}

export type StateRecord = ReturnType<typeof openRecord>;
