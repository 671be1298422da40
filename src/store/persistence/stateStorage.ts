import { openSecureStorage } from '@/platform/secureStorage';

/** The encrypted store that holds the kept state, as one record. */
const storage = openSecureStorage('state');

type Write = { key: string; text: string };

let maySave: () => boolean = () => true;
let onSaved: () => void = () => undefined;
let suspended = false;
let running: Promise<void> | undefined;
let waiting: Write | undefined;

/** Writes one record after the other; of those that wait only the newest counts. */
async function drain() {
  while (waiting) {
    const { key, text } = waiting;
    waiting = undefined;
    await storage.write(key, text);
    onSaved();
  }
}

export const stateStorage = {
  getItem: (key: string) => storage.read(key),
  removeItem: (key: string) => storage.remove(key),
  setItem(key: string, text: string): Promise<void> {
    if (suspended || !maySave()) return Promise.resolve();
    waiting = { key, text };
    running ??= drain().finally(() => (running = undefined));
    return running;
  },
  async copy(from: string, to: string) {
    const text = await storage.read(from);
    if (text) await storage.write(to, text);
  },
  /** Nothing is written any more in this run, so that the next start finds the record as it is. */
  suspendWrites() {
    suspended = true;
  },
  /** Who shares the record decides whether this run may write it, and hears of every write. */
  shareWith(other: { maySave: () => boolean; onSaved: () => void }) {
    ({ maySave, onSaved } = other);
  },
};
