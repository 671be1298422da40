import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { rootNavigate } from '@/navigation/rootNavigation';
import { plainStorage } from '@/platform/plainStorage';
import { getIsRegisteredUser } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';

/** Set by the welcome itself. */
const SEEN_KEY = 'hasSeenLoyaltyWelcome';

/** So that the home tab has rendered. */
const DELAY = 500;

/** Welcomes whoever may see it to the loyalty programme, once. */
export async function showLoyaltyWelcome(isWelcome: boolean): Promise<void> {
  if (!isWelcome || !getIsFeatureFlagEnabled('enableLoyaltyProgram')) return;
  try {
    if ((await plainStorage.read(SEEN_KEY)) === 'true') return;
  } catch {
    return; // Better no welcome than one at every start.
  }
  setTimeout(() => {
    // A login that has expired is found out meanwhile.
    if (getIsRegisteredUser(getStoreState().user)) rootNavigate('LoyaltyWelcomeScreen');
  }, DELAY);
}
