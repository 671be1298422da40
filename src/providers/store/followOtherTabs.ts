import { resetTokenCache } from '@/api/tokens/tokenCache';
import { watchOtherTabs } from '@/platform/otherTabs';
import { getHasStoredEmailAndPassword } from '@/session/slices/auth';
import type { UserOnboardingFlags } from '@/session/slices/flags';
import { getIsRegisteredUser, getOvcProfile } from '@/session/slices/profile';
import type { AppStore } from '@/store/getStore';
import type { Persistor } from '@/store/persistence/persistor';
import type { RootState } from '@/store/rootState';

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

/** The steps of the way in that only this tab knows as passed: two tabs may write at the same moment. */
const getStepsPassedHere = (stored: RootState, { user }: RootState) =>
  Object.entries(user.flags.onboarding).filter(
    ([step, isPassed]) => isPassed && !stored.user.flags.onboarding[step as keyof UserOnboardingFlags],
  );

/** What this tab is doing for the shopper, or has failed to do, goes on whatever another one has stored. */
function withOwnMarks(stored: RootState, state: RootState): RootState {
  const { isLoading, error } = getOvcProfile(state.user);
  const ovcProfile = { ...getOvcProfile(stored.user), isLoading, error };
  const { flags } = stored.user;
  const onboarding = { ...flags.onboarding, ...Object.fromEntries(getStepsPassedHere(stored, state)) };
  return { ...stored, user: { ...stored.user, ovcProfile, flags: { ...flags, onboarding } } };
}

/** The shopper is the same in every tab: a login, a bag or a region chosen in one counts in all. */
export function followOtherTabs({ getState }: AppStore, persistor: Persistor): void {
  const { announceWrite } = watchOtherTabs(async () => {
    const stored = (await persistor.read()) as RootState | undefined;
    // The end of the logout is written too. Taken over now, the state would look like a login that has expired.
    if (!stored || isAmidLogout(stored) || wouldLoseGuest(stored, getState())) return;

    const shopper = getShopperId(getState());
    const isKept = getStepsPassedHere(stored, getState()).length === 0;
    persistor.restore(withOwnMarks(stored, getState()), { isKept });
    if (getShopperId(getState()) !== shopper) resetTokenCache();
  });
  persistor.onWrite(announceWrite);
}
