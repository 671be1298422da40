import { findLaunchTarget } from '@/account/onboarding/findLaunchTarget';
import { LandingPage } from '@/account/onboarding/lazyLandingPage';
import { getAllOnboardingFlags } from '@/session/flags/selectors';
import { getStoreState } from '@/store/getStore';
import { prepareHome } from '@/storefront/home/prepareHome';

let ready: Promise<unknown> = Promise.resolve();

/** Loads the code of the screen that the app will open with while the start gate is still closed. */
export function prepareFirstScreen(): void {
  const target = findLaunchTarget(getAllOnboardingFlags(getStoreState().user));
  // A failure shows where the screen is drawn.
  ready = (target === 'HomeTabs' ? prepareHome() : LandingPage.preload()).catch(() => undefined);
}

export const firstScreenReady = () => ready;
