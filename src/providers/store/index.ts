import { showBagChanges } from '@/bag/otherTabs';
import { doDropProductsOfOtherRegion } from '@/catalog/products/operations';
import { PURGE } from '@/platform/build';
import { createAppStore } from '@/store/createAppStore';
import { setStore, setWaitUntilKept } from '@/store/getStore';
import { createPersistor } from '@/store/persistence/persistor';

import { followOtherTabs } from './followOtherTabs';
import { persistConfig } from './persistConfig';
import { rootReducer } from './reducers';

export const store = createAppStore(rootReducer);
setStore(store);

export const persistor = createPersistor(store, persistConfig);
setWaitUntilKept(persistor.flush);
if (PURGE) void persistor.purge();
void persistor.restored.then(() => store.dispatch(doDropProductsOfOtherRegion()));
followOtherTabs(store, persistor);
showBagChanges(store);
