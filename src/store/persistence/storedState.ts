import { createSensitiveStorage } from '@/platform/legacyStorage';
import { plainStorage } from '@/platform/plainStorage';

import { stateStorage } from './stateStorage';

/** The kept slices, beside the version under which they were written. */
export type StoredState = Record<string, unknown> & { _persist?: { version: number } };

/** By slice: repairs what was stored on its way into the running state. */
export type Rehydration = Record<string, (slice: never) => unknown>;

type Options = {
  key: string;
  rehydration: Rehydration;
  /** Brings a state that an earlier version has stored to this one. */
  migrate: (state: StoredState | undefined) => Promise<StoredState | undefined>;
};

const FIRST_RUN_MARKER = 'hasOpenedOVCApp';
const TIME_LIMIT = 10000;

const legacyStorage = createSensitiveStorage('mkKeychain', 'mkSharedPrefs');

async function isFirstRun(): Promise<boolean> {
  try {
    if (await plainStorage.read(FIRST_RUN_MARKER)) return false;
    await plainStorage.write(FIRST_RUN_MARKER, 'true');
    return true;
  } catch (error) {
    // Nobody can tell whose record it is: it is neither used nor written over.
    stateStorage.suspendWrites();
    throw error;
  }
}

function decode(text: string, rehydration: Rehydration): StoredState {
  const slices = Object.entries(JSON.parse(text) as Record<string, string>).map(([name, slice]) => {
    const stored = JSON.parse(slice) as never;
    return [name, rehydration[name] ? rehydration[name](stored) : stored];
  });
  return Object.fromEntries(slices);
}

/** Keeps a record that can't be used, once, beside the one that the next write replaces. */
async function setAside(key: string): Promise<void> {
  try {
    await stateStorage.copyOnce(key, `${key}-unread`);
  } catch {
    // What can't even be read can't be saved either.
  }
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

async function read({ key, rehydration, migrate }: Options): Promise<StoredState | undefined> {
  if (await isFirstRun()) {
    // An encrypted store may outlive the app on the phone; a fresh installation starts without its state.
    await stateStorage.removeItem(key);
    return undefined;
  }
  const state = await readNewestRecord(key, rehydration);
  try {
    return await migrate(state);
  } catch (error) {
    await setAside(key);
    throw error;
  }
}

/** Reads the kept state. When that takes too long the app starts without it, and leaves the record alone. */
export function readStoredState(options: Options) {
  return new Promise<StoredState | undefined>((resolve, reject) => {
    const timer = setTimeout(() => {
      stateStorage.suspendWrites();
      resolve(undefined);
    }, TIME_LIMIT);
    read(options)
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });
}
