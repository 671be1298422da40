import type { Operation } from '@/store/actions';

import { getIsRegisteredUser } from '../profile/selectors';
import { doPostGuestUser } from './doPostGuestUser';

let running: Promise<void> | undefined;

/** Gives a guest's shopper a new one. Many requests may find out at once that the platform has forgotten the old. */
export const doReplaceGuest = (): Operation => (dispatch, getState) => {
  if (getIsRegisteredUser(getState().user)) return Promise.resolve();
  running ??= dispatch(doPostGuestUser({ forcePost: true })).finally(() => (running = undefined));
  return running;
};
