import { findLaunchTarget } from '@/account/onboarding/findLaunchTarget';
import { LandingPage } from '@/account/onboarding/lazyLandingPage';
import { getAllOnboardingFlags } from '@/session/flags/selectors';
import { prepareGuest } from '@/session/operations/doPostGuestUser';
import { shouldInitGuestUser } from '@/session/profile/selectors';
import { getStoreState } from '@/store/getStore';
import { prepareHome } from '@/storefront/home/prepareHome';

let ready: Promise<unknown> = Promise.resolve();

/** While the remote flags are on their way: loads the first screen's code, and what a new shopper needs. */
export function prepareFirstScreen(): void {
  const { user } = getStoreState();
  if (shouldInitGuestUser(user)) prepareGuest();
  const target = findLaunchTarget(getAllOnboardingFlags(user));
  // A failure shows where the screen is drawn.
  ready = (target === 'HomeTabs' ? prepareHome() : LandingPage.preload()).catch(() => undefined);
}

export const firstScreenReady = () => ready;
