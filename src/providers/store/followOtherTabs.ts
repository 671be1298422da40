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

/** A logout deletes the login first, and the account only when the new guest exists. */
const isAmidLogout = ({ user, auth }: RootState) =>
  getIsRegisteredUser(user) && !getHasStoredEmailAndPassword(auth);

/** The stored state is from a tab that has just been opened and has no guest yet. */
const wouldLoseGuest = (stored: RootState, { user }: RootState) =>
  !!getOvcProfile(user).guest && getShopperId(stored) === undefined;

/** Onboarding steps that only this tab has completed. They could get lost when two tabs write at the same time. */
const getStepsPassedHere = (stored: RootState, { user }: RootState) =>
  Object.entries(user.flags.onboarding).filter(
    ([step, isPassed]) => isPassed && !stored.user.flags.onboarding[step as keyof UserOnboardingFlags],
  );

/** Keeps the loading and error flags of this tab. */
function withOwnMarks(stored: RootState, state: RootState): RootState {
  const { isLoading, error } = getOvcProfile(state.user);
  const ovcProfile = { ...getOvcProfile(stored.user), isLoading, error };
  const { flags } = stored.user;
  const onboarding = { ...flags.onboarding, ...Object.fromEntries(getStepsPassedHere(stored, state)) };
  return { ...stored, user: { ...stored.user, ovcProfile, flags: { ...flags, onboarding } } };
}

/** Applies the changes of other browser tabs, so that the login, bag and region are the same in all of them. */
export function followOtherTabs({ getState }: AppStore, persistor: Persistor): void {
  const { announceWrite } = watchOtherTabs(async () => {
    const stored = (await persistor.read()) as RootState | undefined;
    // An unfinished logout would look like an expired login. Its end is written too.
    if (!stored || isAmidLogout(stored) || wouldLoseGuest(stored, getState())) return;

    const shopper = getShopperId(getState());
    const isKept = getStepsPassedHere(stored, getState()).length === 0;
    persistor.restore(withOwnMarks(stored, getState()), { isKept });
    if (getShopperId(getState()) !== shopper) resetTokenCache();
  });
  persistor.onWrite(announceWrite);
}
