import { useEffect } from 'react';

import { Bugsnag } from '@/analytics/crashReports/Bugsnag';
import { backButton } from '@/platform/backButton';

import { followRoutes, getCurrentRouteName } from '../rootNavigation';

/** Nothing lies behind these that a shopper should go back to. */
const ANDROID_BACK_DISABLED_SCREENS = new Set([
  'HomeScreen',
  'OrderConfirmationScreen',
  'AuthAccountOptionsScreen',
  'AuthLocationScreen',
  'AuthPushNotifScreen',
  'NewOrderConfirmationScreen',
]);

/** Crash reports tell through which screens the shopper came. */
function followScreens(): () => void {
  let unlock: (() => void) | undefined;

  const stopListening = followRoutes(() => {
    const currentRouteName = getCurrentRouteName();
    Bugsnag.leaveBreadcrumb('screen:', { currentRouteName });
    if (ANDROID_BACK_DISABLED_SCREENS.has(currentRouteName)) {
      unlock ??= backButton.addHandler(() => true);
    } else {
      unlock?.();
      unlock = undefined;
    }
  });
  return () => {
    stopListening();
    unlock?.();
  };
}

export const useSetupAndroidBackButton = () => useEffect(followScreens, []);
