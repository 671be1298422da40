import { queryClient } from '@/api/queryClient';
import { setIdentity } from '@/api/tokens/identity';
import { getStore, getStoreState } from '@/store/getStore';

import { doSetCredentials } from './actions';
import { doLogoutUser } from './operations/account';
import { doReplaceGuest } from './operations/guest';
import { getSignedInMember } from './signedInMember';
import { doSetLoginExpired, isSameLogin } from './slices/auth';
import { getGuestProfile } from './slices/profile';

/** The operations below report their own errors. */
const ignoreFailure = () => undefined;

/** Queries that failed with the refused login are repeated for the guest who replaces it. */
const repeatFailedQueries = () =>
  queryClient.refetchQueries({ type: 'active', predicate: ({ state }) => state.status === 'error' });

/**
 * The last guest that the platform no longer knows. No more tokens are requested for it, so that a new guest is
 * created.
 */
let refusedGuestId: number | undefined;

function getGuestId(): number | undefined {
  const id = getGuestProfile(getStoreState().user)?.id;
  return id === refusedGuestId ? undefined : id;
}

/** Tells the API client for which user to request tokens, and what to do when the platform rejects that user. */
export const provideIdentity = () =>
  setIdentity({
    getCredentials() {
      const state = getStoreState();
      return getSignedInMember(state) && state.auth;
    },
    getGuestId,
    onLoginAccepted(login) {
      const { unconfirmed } = getStoreState().auth;
      if (unconfirmed && isSameLogin(unconfirmed, login)) getStore().dispatch(doSetCredentials(login));
    },
    onLoginRefused() {
      const { dispatch } = getStore();
      dispatch(doSetLoginExpired(true));
      dispatch(doLogoutUser()).then(repeatFailedQueries).catch(ignoreFailure);
    },
    onGuestRefused() {
      refusedGuestId = getGuestId();
      return getStore().dispatch(doReplaceGuest()).catch(ignoreFailure);
    },
  });
