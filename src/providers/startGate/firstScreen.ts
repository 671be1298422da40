import { findLaunchTarget } from '@/account/onboarding/findLaunchTarget';
import { LandingPage } from '@/account/onboarding/lazyLandingPage';
import { prepareGuest } from '@/session/operations/guest';
import { getAllOnboardingFlags } from '@/session/slices/flags';
import { shouldInitGuestUser } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';
import { prepareHome } from '@/storefront/home/prepareHome';

let ready: Promise<unknown> = Promise.resolve();

/** While the remote flags are on their way: loads the first screen's code, and what a new shopper needs. */
export function prepareFirstScreen(): void {
  const { user } = getStoreState();
  if (shouldInitGuestUser(user)) prepareGuest();
  const target = findLaunchTarget(getAllOnboardingFlags(user));
  // A failure shows where the screen is rendered.
  ready = (target === 'HomeTabs' ? prepareHome() : LandingPage.preload()).catch(() => undefined);
}

export const firstScreenReady = () => ready;
