/*
 * Runs a logout from start to end, with the new guest in place before the bag and wishlist are
 * fetched.
 */
import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { resetTokenCache } from '@/api/tokens/tokenCache';
import { doRefetchBagAndWishlist } from '@/bag/doRefetchBagAndWishlist';
import type { Operation } from '@/store/actions';

import { doLogoutFailure } from '../auth/actions';
import { doBeginLogoutUser, doEndLogoutUser } from '../profile/actions';
import { doPostGuestUser } from './doPostGuestUser';

/** Replaces the signed-in shopper by a new guest. */
export const doLogoutUser = (): Operation => async dispatch => {
  try {
    dispatch(doBeginLogoutUser());
    // Comes before the guest is created, because that asks for a token and must not get the old
    // shopper's from the cache.
    resetTokenCache();
    await dispatch(doPostGuestUser({ forcePost: true, isLoggingOut: true }));
    await dispatch(doRefetchBagAndWishlist());
    dispatch(doEndLogoutUser());
  } catch (error) {
    resetTokenCache();
    dispatch(doLogoutFailure());
    throw bugsnagHandleError({ error, customMessage: 'doLogoutUser' });
  }
};
