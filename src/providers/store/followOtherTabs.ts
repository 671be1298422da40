import { resetTokenCache } from '@/api/tokens/tokenCache';
import { watchOtherTabs } from '@/platform/otherTabs';
import { isAccountWithoutLogin } from '@/session/signedInMember';
import { getOvcProfile, getShopperId } from '@/session/slices/profile';
import type { UserState } from '@/session/userState';
import { setWaitUntilShared } from '@/store/getStore';
import type { AppStore } from '@/store/getStore';
import type { Persistor } from '@/store/persistence/persistor';
import type { RootState } from '@/store/rootState';
import { withTimeLimit } from '@/utils/withTimeLimit';

/** The stored state is from a tab that has just been opened and has no guest yet. */
const wouldLoseGuest = (stored: RootState, { user }: RootState) =>
  !!getOvcProfile(user).guest && getShopperId(stored.user) === undefined;

/** Takes these members from the other tab, except those that have changed here since this tab's last write. */
function take<Part extends object>(stored: Part, own: Part, written: Part, shared: (keyof Part)[]): Part {
  const unchanged = shared.filter(key => own[key] === written[key]);
  return { ...own, ...Object.fromEntries(unchanged.map(key => [key, stored[key]])) };
}

function takeUser(stored: UserState, own: UserState, written: UserState): UserState {
  const whole = take(stored, own, written, ['settings', 'tracking']);
  return {
    ...whole,
    ovcProfile: take(stored.ovcProfile, own.ovcProfile, written.ovcProfile, ['guest', 'registered']),
    orders: take(stored.orders, own.orders, written.orders, ['byId']),
    address: take(stored.address, own.address, written.address, ['addresses']),
    wishlist: take(stored.wishlist, own.wishlist, written.wishlist, ['data']),
    dyUser: take(stored.dyUser, own.dyUser, written.dyUser, ['userId']),
  };
}

/**
 * What all tabs share. Everything else stays with its tab: the catalogue that it has fetched, and above all which
 * requests are running, because a tab that is closed never tells how its requests have ended.
 */
function takeShared(stored: RootState, own: RootState, written: RootState): Partial<RootState> {
  const { formCache, keptPayments } = take(stored, own, written, ['formCache', 'keptPayments']);
  const savedSearches = take(stored.savedSearches, own.savedSearches, written.savedSearches, ['queries']);
  const shared = { formCache, keptPayments, savedSearches };
  const { flags, openRedemptions, unusedRewards } = take(stored.user, own.user, written.user, [
    'flags',
    'openRedemptions',
    'unusedRewards',
  ]);
  // The device's, and what says itself whose it is.
  const byAnyShopper = { flags, openRedemptions, unusedRewards };
  // The shopper has just changed here, which the next write tells the other tabs.
  if (getShopperId(own.user) !== getShopperId(written.user))
    return { ...shared, user: { ...own.user, ...byAnyShopper } };

  // After a change in the other tab, nothing of the former shopper is kept.
  const last = getShopperId(own.user) === getShopperId(stored.user) ? written : own;
  return {
    ...shared,
    auth: take(stored, own, last, ['auth']).auth,
    bag: take(stored.bag, own.bag, last.bag, ['data', 'merges', 'promoCodes']),
    user: { ...takeUser(stored.user, own.user, last.user), ...byAnyShopper },
  };
}

/** How long, in ms, to wait for a device that writes slowly. */
const LONGEST_WRITE = 1000;

/**
 * Applies the changes of other browser tabs, so that the login and the bag are the same in all of them. It happens
 * before every write too: what is written would otherwise undo them.
 */
export function followOtherTabs({ getState }: AppStore, persistor: Persistor): void {
  const { inStep, catchUpNow } = watchOtherTabs(async () => {
    const stored = (await persistor.read()) as RootState | undefined;
    const own = getState();
    // An unfinished logout would look like an expired login. Its end is written too.
    if (!stored || [stored, own].some(isAccountWithoutLogin) || wouldLoseGuest(stored, own)) return;

    const shared = takeShared(stored, own, { ...own, ...persistor.getWritten() });
    persistor.restore(shared, { isKept: !persistor.hasChanged() });
    if (getShopperId(getState().user) !== getShopperId(own.user)) resetTokenCache();
  });
  if (inStep) persistor.writeThrough(inStep);
  if (!catchUpNow) return;
  setWaitUntilShared(async () => {
    await withTimeLimit(persistor.flush(), LONGEST_WRITE, () => undefined);
    await catchUpNow();
  });
}
