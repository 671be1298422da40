import { createSensitiveStorage } from '@/platform/legacyStorage';
import { plainStorage } from '@/platform/plainStorage';

import { stateStorage } from './stateStorage';

/** The kept slices, beside the version under which they were written. */
export type StoredState = Record<string, unknown> & { _persist?: { version: number } };

/** By slice: repairs what was stored on its way into the running state. */
export type Rehydration = Record<string, (slice: never) => unknown>;

const FIRST_RUN_MARKER = 'hasOpenedOVCApp';
const TIME_LIMIT = 10000;

const legacyStorage = createSensitiveStorage('mkKeychain', 'mkSharedPrefs');

/** An encrypted store may outlive the app on the phone; a fresh installation starts without its state. */
async function purgeOnFirstRun(purge: () => Promise<unknown>) {
  if (await plainStorage.read(FIRST_RUN_MARKER)) return;
  await plainStorage.write(FIRST_RUN_MARKER, 'true');
  await purge();
}

function decode(text: string, rehydration: Rehydration): StoredState {
  const slices = Object.entries(JSON.parse(text) as Record<string, string>).map(([name, slice]) => {
    const stored = JSON.parse(slice) as never;
    return [name, rehydration[name] ? rehydration[name](stored) : stored];
  });
  return Object.fromEntries(slices);
}

async function readNewestRecord(key: string, rehydration: Rehydration): Promise<StoredState | undefined> {
  try {
    const text = await stateStorage.getItem(key);
    if (text) return decode(text, rehydration);
  } catch {
    await setAside(key);
  }
  const text = await legacyStorage.getItem(key);
  return text ? decode(text, rehydration) : undefined;
}

/** Keeps a record that can't be used, once, beside the one that the next write replaces. */
export async function setAside(key: string): Promise<void> {
  try {
    const copy = `${key}-unread`;
    if (!(await stateStorage.getItem(copy))) await stateStorage.copy(key, copy);
  } catch {
    // What can't even be read can't be saved either.
  }
}

/** Reads the kept state. When that takes too long the app starts without it, and leaves the record alone. */
export function readStoredState(key: string, rehydration: Rehydration, purge: () => Promise<unknown>) {
  return new Promise<StoredState | undefined>((resolve, reject) => {
    const timer = setTimeout(() => {
      stateStorage.suspendWrites();
      resolve(undefined);
    }, TIME_LIMIT);
    purgeOnFirstRun(purge)
      .then(() => readNewestRecord(key, rehydration))
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });
}
