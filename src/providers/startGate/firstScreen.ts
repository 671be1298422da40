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

/** While the remote flags are on their way: shows or loads the first screen, and asks for what a new shopper needs. */
export function prepareFirstScreen(): void {
  const { user } = getStoreState();
  if (shouldInitGuestUser(user)) prepareGuest();
  const target = findLaunchTarget(getAllOnboardingFlags(user));
  if (target === 'HomeTabs') ready = prepareHome();
  // In Chinese the slide asks for a consent, which belongs to the open shop.
  else if (!target && IS_SPLASH_REPLACED && getLanguage() !== 'zh') showWelcome();
}

export const firstScreenReady = () => ready;
