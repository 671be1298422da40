import { openSecureStorage } from '@/platform/secureStorage';

/** The encrypted store that holds the kept state, as one record. */
const storage = openSecureStorage('state');

type Write = { key: string; text: string };

let onSaved: () => void = () => undefined;
let suspended = false;
/** The state that will be written next came from the record itself. */
let isNextKnown = false;
let hasFailedToRead = false;
let running: Promise<void> | undefined;
let waiting: Write | undefined;

/** Nothing is written any more in this run, so that the next start finds the record as it is. */
function suspendWrites() {
  suspended = true;
}

/** A phone that was locked at the start may not have opened the store. What is readable by now is no loss yet. */
async function protectUnreadRecord(key: string) {
  if (!hasFailedToRead) return;
  hasFailedToRead = false;
  if (await storage.read(key).catch(() => undefined)) suspendWrites();
}

/** Writes one record after the other; of those that wait only the newest counts. */
async function drain() {
  while (waiting) {
    const { key, text } = waiting;
    waiting = undefined;
    await protectUnreadRecord(key);
    if (suspended) return;
    await storage.write(key, text);
    onSaved();
  }
}

export const stateStorage = {
  async getItem(key: string) {
    try {
      return await storage.read(key);
    } catch (error) {
      hasFailedToRead = true;
      throw error;
    }
  },
  removeItem: (key: string) => storage.remove(key),
  setItem(key: string, text: string): Promise<void> {
    const isKnown = isNextKnown;
    isNextKnown = false;
    if (suspended || isKnown) return Promise.resolve();
    waiting = { key, text };
    running ??= drain().finally(() => (running = undefined));
    return running;
  },
  /** Keeps what stands under the first key under the second one too, unless something stands there. */
  async copyOnce(from: string, to: string) {
    if (await storage.read(to)) return;
    const text = await storage.read(from);
    if (text) await storage.write(to, text);
  },
  suspendWrites,
  /** Others who share the record hear of every write. */
  tellOfWrites(listener: () => void) {
    onSaved = listener;
  },
  /** The running state takes over what another has written: writing that back would start an endless talk. */
  skipNextWrite() {
    isNextKnown = true;
  },
};
