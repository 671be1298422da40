import { KEY_PREFIX } from 'redux-persist';
import type { PersistConfig, PersistedState } from 'redux-persist';
import autoMergeLevel2 from 'redux-persist/lib/stateReconciler/autoMergeLevel2';

import { serialize } from '@/store/persistence/serialize';
import { stateStorage } from '@/store/persistence/stateStorage';
import { readStoredState, setAside } from '@/store/persistence/storedState';
import type { RootState } from '@/store/rootState';

import { mainMigrate, STATE_VERSION } from './migrations';
import { rehydration } from './rehydration';

export const STATE_KEY = 'OVC-2';
const RECORD = KEY_PREFIX + STATE_KEY;

/** A state that can't be brought to this version is put aside before the app starts afresh. */
async function migrate(state: PersistedState, version: number) {
  try {
    return await mainMigrate(state, version);
  } catch (error) {
    await setAside(RECORD);
    throw error;
  }
}

const readRecord = (purge: () => Promise<unknown>) =>
  readStoredState(RECORD, rehydration, purge) as Promise<PersistedState>;

/** The state as it is stored now, brought to this version. */
export const readKeptState = async () => migrate(await readRecord(() => Promise.resolve()), STATE_VERSION);

export const makePersistConfig = (purge: () => Promise<unknown>): PersistConfig<RootState> => ({
  key: STATE_KEY,
  version: STATE_VERSION,
  storage: stateStorage,
  blacklist: ['appState', 'error', 'alert', 'search'],
  stateReconciler: autoMergeLevel2,
  // The library takes a function here; its types know only the switch.
  serialize: serialize as unknown as boolean,
  migrate,
  // The reader has the time limit: what comes too late must also not be written over.
  timeout: 0,
  getStoredState: () => readRecord(purge),
});
