import { persistReducer, persistStore, REHYDRATE } from 'redux-persist';
import type { Persistor } from 'redux-persist';

import { resetTokenCache } from '@/api/tokens/tokenCache';
import { PURGE } from '@/platform/build';
import { watchOtherTabs } from '@/platform/otherTabs';
import { createAppStore } from '@/store/createAppStore';
import { setStore } from '@/store/getStore';
import { stateStorage } from '@/store/persistence/stateStorage';

import { persistConfig, readKeptState, STATE_KEY } from './persistConfig';
import { rootReducer } from './reducers';

export const store = createAppStore(
  persistReducer(persistConfig, rootReducer) as unknown as typeof rootReducer,
);
setStore(store);

export const persistor: Persistor = persistStore(store);
if (PURGE) persistor.purge();

const otherTabs = watchOtherTabs(async () => {
  const payload = await readKeptState();
  resetTokenCache();
  store.dispatch({ type: REHYDRATE, key: STATE_KEY, payload } as never);
});
stateStorage.shareWith({ maySave: () => !otherTabs.hasFallenBehind(), onSaved: otherTabs.announceWrite });
