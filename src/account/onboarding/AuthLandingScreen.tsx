import { useState } from 'react';

import { firebaseAnalytics } from '@/analytics/firebaseAnalytics';
import { safelyLogFirebase } from '@/analytics/safelyLogFirebase';
import { MKContainer } from '@/components/atoms/MKContainer';
import { lazyScreen } from '@/navigation/lazyScreen';
import { useResetToHome } from '@/navigation/resets';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { useOnboardingFlags, useSetUserOnboardingFlag } from '@/session/flags/hooks';
import { useIsUserLoggedIn } from '@/session/profile/hooks';
import { prepareHome } from '@/storefront/home/prepareHome';

import { findLaunchTarget, isChineseOnAndroid } from './findLaunchTarget';
import { showLoyaltyWelcome } from './showLoyaltyWelcome';
import { useOnFirstShow } from './useOnFirstShow';

const LandingPage = lazyScreen(async () => (await import('./LandingPage')).LandingPage);

/**
 * The first screen of every launch. It sends whoever has been here before to where they left off; only new shoppers
 * get to see the landing, so only they load it.
 */
export function AuthLandingScreen() {
  const flags = useOnboardingFlags();
  const [target] = useState(() => findLaunchTarget(flags));
  const isLoggedIn = useIsUserLoggedIn();
  const setOnboardingFlag = useSetUserOnboardingFlag();
  const { navigate } = useRootNavigation();
  const resetToHome = useResetToHome();

  useOnFirstShow(() => {
    if (!flags.hasPromptedLanding) {
      setOnboardingFlag('hasPromptedLanding');
      void safelyLogFirebase(() => firebaseAnalytics.logTutorialBegin(), 'logTutorialBegin');
    }
    if (target === 'HomeTabs') {
      prepareHome();
      resetToHome();
      void showLoyaltyWelcome(isLoggedIn && !isChineseOnAndroid);
    } else if (target) navigate(target);
  });
  return target === 'HomeTabs' ? <MKContainer /> : <LandingPage />;
}
