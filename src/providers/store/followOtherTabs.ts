import { resetTokenCache } from '@/api/tokens/tokenCache';
import { watchOtherTabs } from '@/platform/otherTabs';
import { getHasStoredEmailAndPassword } from '@/session/slices/auth';
import type { UserOnboardingFlags } from '@/session/slices/flags';
import { getIsRegisteredUser, getOvcProfile } from '@/session/slices/profile';
import type { UserState } from '@/session/userState';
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

function withStepsPassedHere(stored: RootState, state: RootState): UserState['flags'] {
  const { flags } = stored.user;
  const passed = Object.fromEntries(getStepsPassedHere(stored, state));
  return { ...flags, onboarding: { ...flags.onboarding, ...passed } };
}

/** Takes these members from what another tab has stored, and leaves the others as they are in this one. */
const take = <Part extends object>(stored: Part, own: Part, ...shared: (keyof Part)[]): Part => ({
  ...own,
  ...Object.fromEntries(shared.map(key => [key, stored[key]])),
});

/**
 * What belongs to the shopper. Everything else stays with its tab: the catalogue that it has fetched, and above all
 * which requests are running, because a tab that is closed never tells how its requests have ended.
 */
function takeShared(stored: RootState, state: RootState): Partial<RootState> {
  const { auth, formCache, unsettledPayments, bag, savedSearches, user } = stored;
  const own = state.user;
  return {
    auth,
    formCache,
    unsettledPayments,
    bag: take(bag, state.bag, 'data', 'merges'),
    savedSearches: take(savedSearches, state.savedSearches, 'queries'),
    user: {
      ...user,
      ovcProfile: take(user.ovcProfile, own.ovcProfile, 'guest', 'registered'),
      flags: withStepsPassedHere(stored, state),
      orders: take(user.orders, own.orders, 'byId'),
      address: take(user.address, own.address, 'addresses'),
      wishlist: take(user.wishlist, own.wishlist, 'data'),
      dyUser: take(user.dyUser, own.dyUser, 'userId'),
    },
  };
}

/** Applies the changes of other browser tabs, so that the login and the bag are the same in all of them. */
export function followOtherTabs({ getState }: AppStore, persistor: Persistor): void {
  const { announceWrite } = watchOtherTabs(async () => {
    const stored = (await persistor.read()) as RootState | undefined;
    // An unfinished logout would look like an expired login. Its end is written too.
    if (!stored || isAmidLogout(stored) || wouldLoseGuest(stored, getState())) return;

    const shopper = getShopperId(getState());
    const isKept = getStepsPassedHere(stored, getState()).length === 0;
    persistor.restore(takeShared(stored, getState()), { isKept });
    if (getShopperId(getState()) !== shopper) resetTokenCache();
  });
  persistor.onWrite(announceWrite);
}
