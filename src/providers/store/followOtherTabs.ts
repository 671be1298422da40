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

/** Takes these members from the other tab, except those that have changed here since this tab's last write. */
const take = <Part extends object>(stored: Part, own: Part, written: Part, shared: (keyof Part)[]): Part => ({
  ...own,
  ...Object.fromEntries(shared.filter(key => own[key] === written[key]).map(key => [key, stored[key]])),
});

/**
 * What all tabs share. Everything else stays with its tab: the catalogue that it has fetched, and above all which
 * requests are running, because a tab that is closed never tells how its requests have ended.
 */
function takeShared(stored: RootState, own: RootState, written: RootState): Partial<RootState> {
  const { formCache, unsettledPayments } = take(stored, own, written, ['formCache', 'unsettledPayments']);
  const savedSearches = take(stored.savedSearches, own.savedSearches, written.savedSearches, ['queries']);
  const shared = { formCache, unsettledPayments, savedSearches };
  // The shopper has just changed here, which the next write tells the other tabs.
  if (getShopperId(own) !== getShopperId(written)) return shared;

  // Nothing of this shopper goes to another one.
  const last = getShopperId(own) === getShopperId(stored) ? written : own;
  const user = take(stored.user, own.user, last.user, [
    'settings',
    'tracking',
    'openRedemptions',
    'unusedRewards',
  ]);
  return {
    ...shared,
    auth: take(stored, own, last, ['auth']).auth,
    bag: take(stored.bag, own.bag, last.bag, ['data', 'merges']),
    user: {
      ...user,
      ovcProfile: take(stored.user.ovcProfile, own.user.ovcProfile, last.user.ovcProfile, [
        'guest',
        'registered',
      ]),
      flags: withStepsPassedHere(stored, own),
      orders: take(stored.user.orders, own.user.orders, last.user.orders, ['byId']),
      address: take(stored.user.address, own.user.address, last.user.address, ['addresses']),
      wishlist: take(stored.user.wishlist, own.user.wishlist, last.user.wishlist, ['data']),
      dyUser: take(stored.user.dyUser, own.user.dyUser, last.user.dyUser, ['userId']),
    },
  };
}

/**
 * Applies the changes of other browser tabs, so that the login and the bag are the same in all of them. It happens
 * before every write too: what is written would otherwise undo them.
 */
export function followOtherTabs({ getState }: AppStore, persistor: Persistor): void {
  const { inStep } = watchOtherTabs(async () => {
    const stored = (await persistor.read()) as RootState | undefined;
    const own = getState();
    // An unfinished logout would look like an expired login. Its end is written too.
    if (!stored || isAmidLogout(stored) || isAmidLogout(own) || wouldLoseGuest(stored, own)) return;

    const isKept = !persistor.hasChanged() && getStepsPassedHere(stored, own).length === 0;
    persistor.restore(takeShared(stored, own, { ...own, ...persistor.getWritten() }), { isKept });
    if (getShopperId(getState()) !== getShopperId(own)) resetTokenCache();
  });
  persistor.writeThrough(inStep);
}
