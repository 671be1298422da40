import { openSecureStorage } from '@/platform/secureStorage';

/** The encrypted store that holds the kept state, as one record. */
const storage = openSecureStorage('state');

type Write = { key: string; text: string };

let maySave: () => boolean = () => true;
let onSaved: () => void = () => undefined;
let suspended = false;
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
    if (suspended || !maySave()) return Promise.resolve();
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
  /** Who shares the record decides whether this run may write it, and hears of every write. */
  shareWith(other: { maySave: () => boolean; onSaved: () => void }) {
    ({ maySave, onSaved } = other);
  },
};
