import { showWelcome } from '@/account/onboarding/earlyStart';
import { findLaunchTarget } from '@/account/onboarding/findLaunchTarget';
import { getLanguage } from '@/localization/locale';
import { IS_SPLASH_REPLACED } from '@/platform/bootSplash';
import { prepareGuest } from '@/session/operations/guest';
import { getAllOnboardingFlags } from '@/session/slices/flags';
import { shouldInitGuestUser } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';
import { prepareHome } from '@/storefront/home/prepareHome';

let ready: Promise<unknown> = Promise.resolve();

/**
 * Uses the time while the remote flags are loading: shows the first onboarding slide or preloads the first screen, and
 * starts the requests of a new shopper.
 */
export function prepareFirstScreen(): void {
  const { user } = getStoreState();
  if (shouldInitGuestUser(user)) prepareGuest();
  const target = findLaunchTarget(getAllOnboardingFlags(user));
  if (target === 'HomeTabs') ready = prepareHome();
  // Not in Chinese, where the first slide asks for a consent that needs the running app.
  else if (!target && IS_SPLASH_REPLACED && getLanguage() !== 'zh') showWelcome();
}

export const firstScreenReady = () => ready;
