import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { platformAnalytics } from '@/analytics/platformAnalytics';
import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { querifyApiCall } from '@/api/queryClient';
import { getToken } from '@/api/tokens/provider';
import { resetTokenCache } from '@/api/tokens/tokenCache';
import { doMergeBagAndWishlist } from '@/bag/merge';
import { doRefetchBagAndWishlist } from '@/bag/operations';
import { getCatalogRegion } from '@/localization/locale';
import type { Operation } from '@/store/actions';

import { doLoginFailure, doPostGuestUserFailure, doPostGuestUserSuccess } from '../actions';
import { fetchIp, postGuestUser } from '../requests';
import { getIsRegisteredUser, getOvcProfile, shouldInitGuestUser } from '../slices/profile';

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

type Owner = { bagId: string; wishlistId: string };

/**
 * Brings the bag and the wishlist of a guest to whoever has taken the guest's place. A failure is only reported, under
 * the operation's name.
 */
export const doTakeOverBag =
  (
    guest: Owner,
    { bagId: targetBagId, wishlistId: targetWishlistId }: Owner,
    operationName: string,
  ): Operation =>
  async dispatch => {
    const source = { sourceBagId: guest.bagId, sourceWishlistId: guest.wishlistId };
    try {
      await dispatch(doMergeBagAndWishlist({ ...source, targetBagId, targetWishlistId }));
    } catch (error) {
      bugsnagHandleError({ error, customMessage: `${operationName} - doMergeBagAndWishlist` });
      await dispatch(doRefetchBagAndWishlist());
    }
  };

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
      dispatch(doPostGuestUserSuccess({ res: guest, isLoggingOut }));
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
        dispatch(doPostGuestUserFailure());
        throw error;
      }
      // The stored login is the likely cause: drop it and try once more without.
      dispatch(doLoginFailure());
      await dispatch(doPostGuestUser());
    }
  };

let replacement: Promise<void> | undefined;

/** Gives a guest's shopper a new one. Many requests may find out at once that the platform has forgotten the old. */
export const doReplaceGuest = (): Operation => (dispatch, getState) => {
  if (getIsRegisteredUser(getState().user)) return Promise.resolve();
  replacement ??= dispatch(doPostGuestUser({ forcePost: true })).finally(() => (replacement = undefined));
  return replacement;
};
