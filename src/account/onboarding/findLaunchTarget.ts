import { getLanguage } from '@/localization/locale';
import { IOS, isIOS14OrNewer } from '@/platform/device';
import type { UserOnboardingFlags } from '@/session/slices/flags';

import type { AuthScreen } from './slideOrder';

const isChinese = getLanguage() === 'zh';
/** Nothing but the consent counts there. */
export const isChineseOnAndroid = isChinese && !IOS;

/** Where a launch goes on from the landing: home, to the first open question, or nowhere. */
export function findLaunchTarget(flags: UserOnboardingFlags): 'HomeTabs' | AuthScreen | undefined {
  if (isChineseOnAndroid) {
    return flags.hasPromptedLanding && flags.hasPromptedPrivacyTOC ? 'HomeTabs' : undefined;
  }
  if (!flags.hasPromptedLanding || !flags.hasPromptedPNs) return undefined;
  if (!flags.hasPromptedLocation && !isChinese) return 'AuthLocationScreen';
  if (!flags.hasPromptedTracking && isIOS14OrNewer) return 'AuthTrackingScreen';
  return flags.hasPromptedCreateAccount ? 'HomeTabs' : 'AuthAccountOptionsScreen';
}
