import { KEY_PREFIX } from 'redux-persist';
import type { PersistConfig, PersistedState } from 'redux-persist';
import autoMergeLevel2 from 'redux-persist/lib/stateReconciler/autoMergeLevel2';

import { stateStorage } from '@/store/persistence/stateStorage';
import { readStoredState } from '@/store/persistence/storedState';
import type { RootState } from '@/store/rootState';

import { mainMigrate, STATE_VERSION } from './migrations';
import { rehydration } from './rehydration';

export const STATE_KEY = 'OVC-2';

/** The state as it is stored now, brought to this version. */
export const readKeptState = () =>
  readStoredState({
    key: KEY_PREFIX + STATE_KEY,
    rehydration,
    migrate: state => mainMigrate(state as PersistedState, STATE_VERSION),
  }) as Promise<PersistedState>;

export const persistConfig: PersistConfig<RootState> = {
  key: STATE_KEY,
  version: STATE_VERSION,
  storage: stateStorage,
  blacklist: ['appState', 'error', 'alert', 'search'],
  stateReconciler: autoMergeLevel2,
  // The reader has the time limit: what comes too late must also not be written over.
  timeout: 0,
  getStoredState: readKeptState,
};
