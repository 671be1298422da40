import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { rootNavigate } from '@/navigation/rootNavigation';
import { plainStorage } from '@/platform/plainStorage';
import { getIsRegisteredUser } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';

/** Marks in `plainStorage` that the welcome was seen. The welcome screen sets it. */
export const WELCOME_SEEN_KEY = 'hasSeenLoyaltyWelcome';

/** Gives the home tab time to render. */
const DELAY = 500;

/** Shows the loyalty programme's welcome screen, once on each device. */
export async function showLoyaltyWelcome(isWelcome: boolean): Promise<void> {
  if (!isWelcome || !getIsFeatureFlagEnabled('enableLoyaltyProgram')) return;
  // This start may open with thanks for an order, which the welcome would cover.
  if (getStoreState().keptPayments.length > 0) return;
  try {
    if ((await plainStorage.read(WELCOME_SEEN_KEY)) === 'true') return;
  } catch {
    return; // Better no welcome than one at every start.
  }
  setTimeout(() => {
    // The login may have turned out to be expired during the delay.
    if (getIsRegisteredUser(getStoreState().user)) rootNavigate('LoyaltyWelcomeScreen');
  }, DELAY);
}
