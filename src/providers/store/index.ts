import { persistReducer, persistStore, REHYDRATE } from 'redux-persist';
import type { Persistor } from 'redux-persist';

import { resetTokenCache } from '@/api/tokens/tokenCache';
import { PURGE } from '@/platform/build';
import { watchOtherTabs } from '@/platform/otherTabs';
import { getHasStoredEmailAndPassword } from '@/session/auth/selectors';
import { getIsRegisteredUser, getOvcProfile } from '@/session/profile/selectors';
import { createAppStore } from '@/store/createAppStore';
import { setStore } from '@/store/getStore';
import { stateStorage } from '@/store/persistence/stateStorage';
import type { RootState } from '@/store/rootState';

import { persistConfig, readKeptState, STATE_KEY } from './persistConfig';
import { rootReducer } from './reducers';

export const store = createAppStore(
  persistReducer(persistConfig, rootReducer) as unknown as typeof rootReducer,
);
setStore(store);

const getShopperId = () => {
  const { registered, guest } = getOvcProfile(store.getState().user);
  return (registered ?? guest)?.id;
};

export const persistor: Persistor = persistStore(store);
if (PURGE) persistor.purge();

/** A logout drops the login first, and the account when there is a new guest. */
const isAmidLogout = ({ user, auth }: Partial<RootState>) =>
  !!user && getIsRegisteredUser(user) && !!auth && !getHasStoredEmailAndPassword(auth);

/** The shopper is the same in every tab: a login, a bag or a region chosen in one counts in all. */
const { announceWrite } = watchOtherTabs(async () => {
  const payload = await readKeptState();
  // The end of the logout is written too. Taken over now, the state would look like a login that has expired.
  if (!payload || isAmidLogout(payload as Partial<RootState>)) return;
  const shopper = getShopperId();
  stateStorage.skipNextWrite();
  store.dispatch({ type: REHYDRATE, key: STATE_KEY, payload } as never);
  if (getShopperId() !== shopper) resetTokenCache();
});
stateStorage.tellOfWrites(announceWrite);
