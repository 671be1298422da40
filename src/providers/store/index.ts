import { persistReducer, persistStore } from 'redux-persist';
import type { Persistor } from 'redux-persist';

import { PURGE } from '@/platform/build';
import { createAppStore } from '@/store/createAppStore';
import { setStore } from '@/store/getStore';

import { followOtherTabs } from './followOtherTabs';
import { persistConfig } from './persistConfig';
import { rootReducer } from './reducers';

export const store = createAppStore(
  persistReducer(persistConfig, rootReducer) as unknown as typeof rootReducer,
);
setStore(store);

export const persistor: Persistor = persistStore(store);
if (PURGE) persistor.purge();
followOtherTabs(store);
