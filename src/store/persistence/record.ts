import { openSecureStorage } from '@/platform/secureStorage';

/** On a phone each is a file of its own, so that a fault in one leaves the other alone. */
const records = openSecureStorage('state');
const previousRecords = openSecureStorage('state-previous');

/** The kept state on the device: one encrypted text, and the one before it in case that can't be read any more. */
export function openRecord(key: string) {
  const unusedKey = `${key}-unread`;
  /** The newest text that is known to be sound. */
  let known: string | undefined;
  let hasFailedToRead = false;
  let isProtected = false;
  let lastChange: Promise<unknown> = Promise.resolve();

  /** Writes are queued, so that none races another: what was removed stays removed. */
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

  /** A phone that was locked at the start may not have opened the store. What is readable by now is no loss yet. */
  async function protectUnread() {
    if (!hasFailedToRead) return;
    hasFailedToRead = false;
    if (await readFrom(records)) isProtected = true;
  }

  return {
    /** What the newest sound text says. `decode` returns nothing for one that isn't. */
    async read<State>(decode: (text: string) => State | undefined): Promise<State | undefined> {
      for (const storage of [records, previousRecords]) {
        const text = await readFrom(storage);
        const state = text ? decode(text) : undefined;
        if (!state) continue;
        known = text;
        hasFailedToRead = false;
        return state;
      }
      return undefined;
    },

    /** Returns whether it was written. */
    write: (text: string) =>
      change(async () => {
        await protectUnread();
        if (isProtected) return false;
        // A full device may still have room for the new text in place of the old one.
        if (known) await previousRecords.write(key, known).catch(() => undefined);
        await records.write(key, text);
        known = text;
        return true;
      }),

    /** Nothing is written any more in this run, so that the next start finds the record as it is. */
    protect() {
      isProtected = true;
    },

    /** Keeps a text that this version can't use, once, beside the one that the next write replaces. */
    setAside: () =>
      change(async () => {
        if (known && !(await records.read(unusedKey))) await records.write(unusedKey, known);
      }),

    /** Leaves nothing but the newest text. */
    removeCopies: () =>
      change(async () => {
        known = undefined;
        await Promise.all([previousRecords.remove(key), records.remove(unusedKey)]);
      }),
    remove: () =>
      change(async () => {
        known = undefined;
        await Promise.all([records.remove(key), previousRecords.remove(key), records.remove(unusedKey)]);
      }),
  };
}

export type StateRecord = ReturnType<typeof openRecord>;
