import { REHYDRATE } from 'redux-persist';

import { resetTokenCache } from '@/api/tokens/tokenCache';
import { watchOtherTabs } from '@/platform/otherTabs';
import { getHasStoredEmailAndPassword } from '@/session/auth/selectors';
import { getIsRegisteredUser, getOvcProfile } from '@/session/profile/selectors';
import type { AppStore } from '@/store/getStore';
import { stateStorage } from '@/store/persistence/stateStorage';
import type { RootState } from '@/store/rootState';

import { readKeptState, STATE_KEY } from './persistConfig';

function getShopperId({ user }: RootState) {
  const { registered, guest } = getOvcProfile(user);
  return (registered ?? guest)?.id;
}

/** A logout drops the login first, and the account when there is a new guest. */
const isAmidLogout = ({ user, auth }: RootState) =>
  getIsRegisteredUser(user) && !getHasStoredEmailAndPassword(auth);

/** A tab that has just been opened has no guest yet. */
const wouldLoseGuest = (stored: RootState, { user }: RootState) =>
  !!getOvcProfile(user).guest && getShopperId(stored) === undefined;

/** What this tab is doing for the shopper, or has failed to do, goes on whatever another one has stored. */
function withOwnMarks(stored: RootState, { user }: RootState): RootState {
  const { isLoading, error } = getOvcProfile(user);
  const ovcProfile = { ...getOvcProfile(stored.user), isLoading, error };
  return { ...stored, user: { ...stored.user, ovcProfile } };
}

/** The shopper is the same in every tab: a login, a bag or a region chosen in one counts in all. */
export function followOtherTabs({ dispatch, getState }: AppStore): void {
  const { announceWrite } = watchOtherTabs(async () => {
    const stored = (await readKeptState()) as unknown as RootState | undefined;
    // The end of the logout is written too. Taken over now, the state would look like a login that has expired.
    if (!stored || isAmidLogout(stored) || wouldLoseGuest(stored, getState())) return;

    const shopper = getShopperId(getState());
    stateStorage.skipNextWrite();
    const payload = withOwnMarks(stored, getState());
    dispatch({ type: REHYDRATE, key: STATE_KEY, payload } as never);
    if (getShopperId(getState()) !== shopper) resetTokenCache();
  });
  stateStorage.tellOfWrites(announceWrite);
}
