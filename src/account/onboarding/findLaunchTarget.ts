import { getLanguage } from '@/localization/locale';
import { IOS, isIOS14OrNewer } from '@/platform/device';
import type { UserOnboardingFlags } from '@/session/slices/flags';

import type { AuthScreen } from './slideOrder';

const isChinese = getLanguage() === 'zh';
/** Only the consent to the terms matters there, not the permissions. */
export const isChineseOnAndroid = isChinese && !IOS;

/**
 * The screen with which a launch continues: home, or the first unanswered slide. Undefined for new shoppers, who stay
 * on the landing page.
 */
export function findLaunchTarget(flags: UserOnboardingFlags): 'HomeTabs' | AuthScreen | undefined {
  if (isChineseOnAndroid) {
    return flags.hasPromptedLanding && flags.hasPromptedPrivacyTOC ? 'HomeTabs' : undefined;
  }
  if (!flags.hasPromptedLanding || !flags.hasPromptedPNs) return undefined;
  if (!flags.hasPromptedLocation && !isChinese) return 'AuthLocationScreen';
  if (!flags.hasPromptedTracking && isIOS14OrNewer) return 'AuthTrackingScreen';
  return flags.hasPromptedCreateAccount ? 'HomeTabs' : 'AuthAccountOptionsScreen';
}
