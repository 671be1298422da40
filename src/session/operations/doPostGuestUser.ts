import { platformAnalytics } from '@/analytics/platformAnalytics';
import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { querifyApiCall } from '@/api/queryClient';
import { getToken } from '@/api/tokens/provider';
import { resetTokenCache } from '@/api/tokens/tokenCache';
import { getCatalogRegion } from '@/localization/locale';
import type { Operation } from '@/store/actions';

import { doLoginFailure } from '../auth/actions';
import { doPostGuestUserFailure, doPostGuestUserSuccess } from '../profile/actions';
import { getIsRegisteredUser, getOvcProfile, shouldInitGuestUser } from '../profile/selectors';
import { fetchIp, postGuestUser } from '../requests';
import { doTakeOverBag } from './doTakeOverBag';

type Options = {
  /** Create a guest even while there is a usable profile. */
  forcePost?: boolean;
  isLoggingOut?: boolean;
};

/** An address that was looked up a moment ago still holds. */
const IP_STALE_TIME = 10000;

const lookUpIp = () => querifyApiCall({ queryKey: 'fetch-ip', queryFn: fetchIp, staleTime: IP_STALE_TIME });

/** Asks for what the creation of a guest needs, side by side. It tells of a failure itself. */
export function prepareGuest(): void {
  getToken().catch(() => undefined);
  lookUpIp().catch(() => undefined);
}

async function createGuest() {
  prepareGuest();
  const ip = await lookUpIp();
  return querifyApiCall({
    queryKey: 'post-guest-user',
    queryFn: () => postGuestUser({ ip, countryCode: getCatalogRegion() }),
  });
}

/** Gives the device a guest user of the platform, unless the shopper already has a usable identity. */
export const doPostGuestUser =
  ({ forcePost = false, isLoggingOut = false }: Options = {}): Operation =>
  async (dispatch, getState) => {
    const { user, auth } = getState();
    if (!forcePost && !shouldInitGuestUser(user)) return;

    /** A login may be faster than the guest, who is then not needed any more. */
    const hasSignedIn = () => !getIsRegisteredUser(user) && getIsRegisteredUser(getState().user);
    try {
      const guest = await createGuest();
      if (hasSignedIn()) return;
      const { guest: predecessor } = getOvcProfile(getState().user);
      resetTokenCache();
      performLayoutAnimation({ ignore: !forcePost });
      dispatch(doPostGuestUserSuccess(guest, isLoggingOut));
      platformAnalytics.anonymize();
      platformAnalytics.setUser(guest.id, guest);
      // Of two that wait for the same guest, the second finds it here.
      if (predecessor && predecessor.id !== guest.id) {
        await dispatch(doTakeOverBag(predecessor, guest, 'doPostGuestUser'));
      }
    } catch (error) {
      if (hasSignedIn()) return;
      resetTokenCache();
      if (!auth.email || !auth.password) {
        dispatch(doPostGuestUserFailure(error));
        throw error;
      }
      // The stored login is the likely cause: drop it and try once more without.
      dispatch(doLoginFailure(''));
      await dispatch(doPostGuestUser());
    }
  };
