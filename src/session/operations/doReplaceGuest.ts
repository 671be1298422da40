import { doRefetchBagAndWishlist } from '@/bag/doRefetchBagAndWishlist';
import type { Operation } from '@/store/actions';

import { getIsRegisteredUser } from '../profile/selectors';
import { doPostGuestUser } from './doPostGuestUser';

let running: Promise<void> | undefined;

/** Gives a shopper whose guest the platform has forgotten a new one. Many requests may find that out at once. */
export const doReplaceGuest = (): Operation => (dispatch, getState) => {
  if (getIsRegisteredUser(getState().user)) return Promise.resolve();
  running ??= dispatch(doPostGuestUser({ forcePost: true }))
    .then(() => dispatch(doRefetchBagAndWishlist()))
    .finally(() => (running = undefined));
  return running;
};
