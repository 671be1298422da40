import { getStoreState } from '@/store/getStore';

import { getHasStoredEmailAndPassword } from './slices/auth';
import { getRegisteredProfile } from './slices/profile';

/** A logout deletes the login first, and the account only when the new guest exists. */
function getMemberId(): number | undefined {
  const { auth, user } = getStoreState();
  return getHasStoredEmailAndPassword(auth) ? getRegisteredProfile(user)?.id : undefined;
}

/**
 * Returns a function that tells whether the same member is still signed in. Answers that arrive after a logout must be
 * ignored.
 */
export function rememberMember(): () => boolean {
  const id = getMemberId();
  return () => getMemberId() === id;
}
