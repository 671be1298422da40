import { getStoreState } from '@/store/getStore';
import type { RootState } from '@/store/rootState';

import { getHasStoredEmailAndPassword } from './slices/auth';
import { getRegisteredProfile } from './slices/profile';

export const getSignedInMember = ({ auth, user }: RootState) =>
  getHasStoredEmailAndPassword(auth) ? getRegisteredProfile(user) : undefined;

/** A logout deletes the login first, and the account only when the new guest exists. */
export const isAccountWithoutLogin = (state: RootState): boolean =>
  !!getRegisteredProfile(state.user) && !getSignedInMember(state);

const getMemberId = () => getSignedInMember(getStoreState())?.id;

/**
 * Returns a function that tells whether the same member is still signed in. Answers that arrive after a logout must be
 * ignored.
 */
export function rememberMember(): () => boolean {
  const id = getMemberId();
  return () => getMemberId() === id;
}
