import { readShape } from '@/api/shapes';
import type { Shape } from '@/api/shapes';
import { createSensitiveStorage } from '@/platform/legacyStorage';
import { plainStorage } from '@/platform/plainStorage';
import { withTimeLimit } from '@/utils/withTimeLimit';

import type { RootState } from '../rootState';
import type { StateRecord } from './record';
import { decodeState } from './stateText';
import type { StoredState } from './stateText';

export type Reading = {
  version: number;
  /** Brings a state that an earlier version has stored to this one. */
  migrate: (state: StoredState, version: number) => StoredState;
  /** By slice: how it is read. Only these slices are kept. */
  transforms: { [Slice in keyof RootState]?: Shape<RootState[Slice]> };
  /** How long, in ms, the app waits. */
  timeLimit: number;
};

const FIRST_RUN_MARKER = 'hasOpenedOVCApp';

const legacyStorage = createSensitiveStorage('mkKeychain', 'mkSharedPrefs');

async function isFirstRun(): Promise<boolean> {
  if (await plainStorage.read(FIRST_RUN_MARKER)) return false;
  await plainStorage.write(FIRST_RUN_MARKER, 'true');
  return true;
}

/** Invalid slices are left out. They keep their initial state, and their data is fetched again. */
function readSlices(stored: StoredState, transforms: Reading['transforms']): Partial<RootState> {
  const slices = Object.entries(transforms).flatMap(([name, transform]) => {
    if (!(name in stored)) return [];
    const read = readShape<unknown>(transform, stored[name]);
    return 'value' in read ? [[name, read.value]] : [];
  });
  return Object.fromEntries(slices);
}

async function read(record: StateRecord, key: string, { version, migrate, transforms }: Reading) {
  let isNew: boolean;
  try {
    isNew = await isFirstRun();
  } catch (error) {
    // It is unknown whether the stored state belongs to this installation, so it is neither used nor overwritten.
    record.protect();
    throw error;
  }
  if (isNew) {
    // Secure storage can survive an uninstall on phones. A new installation starts without the old state.
    await record.remove();
    return undefined;
  }

  const stored = (await record.read(decodeState)) ?? decodeState((await legacyStorage.getItem(key)) ?? '');
  return stored && readSlices(migrate(stored, version), transforms);
}

/**
 * Reads the stored state and migrates it to this version. If that takes too long, the app starts without it, and the
 * stored state is not overwritten.
 */
export const readKeptState = (record: StateRecord, key: string, reading: Reading) =>
  withTimeLimit(read(record, key, reading), reading.timeLimit, () => {
    record.protect();
    return undefined;
  });
