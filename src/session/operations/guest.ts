import { platformAnalytics } from '@/analytics/platformAnalytics';
import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { querifyApiCall } from '@/api/queryClient';
import { getToken } from '@/api/tokens/provider';
import { resetTokenCache } from '@/api/tokens/tokenCache';
import { planMerges } from '@/bag/merge';
import { doRefetchBagAndWishlist } from '@/bag/operations';
import { getCatalogRegion } from '@/localization/locale';
import type { Operation } from '@/store/actions';

import { doLoginFailure, doPostGuestUserFailure, doPostGuestUserSuccess, doSetCredentials } from '../actions';
import { fetchIp, postGuestUser } from '../requests';
import {
  getIsProfileLoading,
  getIsRegisteredUser,
  getOvcProfile,
  shouldInitGuestUser,
} from '../slices/profile';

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
      dispatch(planMerges(getState(), guest));
      dispatch(doPostGuestUserSuccess({ res: guest, isLoggingOut }));
      platformAnalytics.anonymize();
      platformAnalytics.setUser(guest.id, guest);
      // Of two that wait for the same guest, the second finds it here.
      const isNext = predecessor && predecessor.id !== guest.id;
      // Not awaited: a change of the bag may wait for the guest, and this waits for all changes.
      if (isNext) dispatch(doRefetchBagAndWishlist()).catch(() => undefined);
    } catch (error) {
      if (hasSignedIn()) return;
      resetTokenCache();
      if (!auth.email || !auth.password) {
        dispatch(doPostGuestUserFailure());
        throw error;
      }
      // The stored login is the likely cause: drop it and try once more without.
      dispatch(doLoginFailure());
      await dispatch(doPostGuestUser());
    }
  };

/** At each start: drops a login that was cut short, and sees to it that there is a shopper. */
export const doInitializeUser = (): Operation => async (dispatch, getState) => {
  const { auth, user } = getState();
  const isMember = getIsRegisteredUser(user) || getIsProfileLoading(user);
  if (auth.email && !isMember) dispatch(doSetCredentials({ email: '', password: '' }));
  await dispatch(doPostGuestUser());
};

let replacement: Promise<void> | undefined;

/** Gives a guest's shopper a new one. Many requests may find out at once that the platform has forgotten the old. */
export const doReplaceGuest = (): Operation => (dispatch, getState) => {
  if (getIsRegisteredUser(getState().user)) return Promise.resolve();
  replacement ??= dispatch(doPostGuestUser({ forcePost: true })).finally(() => (replacement = undefined));
  return replacement;
};
