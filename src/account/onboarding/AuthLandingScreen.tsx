import { useState } from 'react';

import { MKContainer } from '@/components/atoms/MKContainer';
import { showLoyaltyWelcome } from '@/loyalty/welcome/showLoyaltyWelcome';
import { useResetToHome } from '@/navigation/resets';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { useIsUserLoggedIn, useOnboardingFlags } from '@/session/hooks';

import { hasWelcomeBegun, useEarlySlide } from './earlyStart';
import { findLaunchTarget, isChineseOnAndroid } from './findLaunchTarget';
import { useOnFirstShow } from './hooks';
import { LandingPage } from './LandingPage';
import { getAuthScreenByNumber } from './slideOrder';

/**
 * The first screen of every launch. Only new shoppers see the landing page; all others are sent to where they left off.
 */
export function AuthLandingScreen() {
  const flags = useOnboardingFlags();
  const [target] = useState(() => (hasWelcomeBegun() ? undefined : findLaunchTarget(flags)));
  const isLoggedIn = useIsUserLoggedIn();
  const { navigate } = useRootNavigation();
  const resetToHome = useResetToHome();

  const goOn = () => {
    const next = getAuthScreenByNumber(2);
    if (next) navigate(next);
  };

  useOnFirstShow(() => {
    if (target === 'HomeTabs') {
      resetToHome();
      void showLoyaltyWelcome(isLoggedIn && !isChineseOnAndroid);
    } else if (target) navigate(target);
  });
  const isCovered = useEarlySlide(1, goOn);
  return target === 'HomeTabs' || isCovered ? <MKContainer /> : <LandingPage onStart={goOn} />;
}
