import { getStore, getStoreState } from '@/store/getStore';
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

/** How what a member has begun ends when that member isn't signed in any more. */
export class LoginEndedError extends Error {
  override name = 'LoginEndedError';
}

/**
 * Runs what would go on for the next shopper, but fails at once when the member who has begun it isn't signed in any more.
 * What a guest has begun follows into the account. `hasEnded` tells whether to stop.
 */
export function endWithLogin<Result>(run: (hasEnded: () => boolean) => Promise<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    let memberId = getMemberId();
    let hasEnded = false;
    const stopWatching = getStore().subscribe(() => {
      memberId ??= getMemberId();
      if (hasEnded || getMemberId() === memberId) return;
      hasEnded = true;
      reject(new LoginEndedError());
    });
    run(() => hasEnded)
      .then(resolve, reject)
      .finally(stopWatching);
  });
}
