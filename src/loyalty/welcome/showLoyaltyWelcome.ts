import { getIsSearchModalVisible } from '@/browse/search/slice';
import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { getCurrentRouteName, rootNavigate } from '@/navigation/rootNavigation';
import { plainStorage } from '@/platform/plainStorage';
import { getIsRegisteredUser } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';

/** Marks in `plainStorage` that the welcome was seen. The welcome screen sets it. */
export const WELCOME_SEEN_KEY = 'hasSeenLoyaltyWelcome';

/** Gives the home tab time to render. */
const DELAY = 500;

/** Shows the loyalty programme's welcome screen, once on each device, if the shopper is still at home then. */
export async function showLoyaltyWelcome(isWelcome: boolean): Promise<void> {
  if (!isWelcome || !getIsFeatureFlagEnabled('enableLoyaltyProgram')) return;
  // This start may open with thanks for an order, which the welcome would cover.
  if (getStoreState().keptPayments.length > 0) return;
  try {
    if ((await plainStorage.read(WELCOME_SEEN_KEY)) === 'true') return;
    // On a slow line an empty page would lie over home until the code has arrived.
    await import('../screens');
  } catch {
    return; // Better no welcome than one at every start.
  }
  setTimeout(() => {
    const { search, user } = getStoreState();
    const isAtHome = getCurrentRouteName() === 'HomeScreen' && !getIsSearchModalVisible(search);
    // The login may have turned out to be expired meanwhile.
    if (isAtHome && getIsRegisteredUser(user)) rootNavigate('LoyaltyWelcomeScreen');
  }, DELAY);
}
