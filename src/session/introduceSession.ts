import { setIdentity } from '@/api/tokens/identity';
import { getStore, getStoreState } from '@/store/getStore';

import { doSetLoginExpired } from './auth/actions';
import { getHasStoredEmailAndPassword } from './auth/selectors';
import { doLogoutUser } from './operations/doLogoutUser';
import { getGuestProfile, getIsRegisteredUser } from './profile/selectors';

/** Tells the API client whose tokens to ask for, and what to do when a login is refused. */
export const introduceSession = () =>
  setIdentity({
    getCredentials() {
      const { auth } = getStoreState();
      return getHasStoredEmailAndPassword(auth) ? auth : undefined;
    },
    getGuestId: () => getGuestProfile(getStoreState().user)?.id,
    getIsRegistered: () => getIsRegisteredUser(getStoreState().user),
    onLoginRefused() {
      const { dispatch } = getStore();
      dispatch(doSetLoginExpired(true));
      // It reports its own failure, and nobody waits for it here.
      dispatch(doLogoutUser()).catch(() => undefined);
    },
  });
