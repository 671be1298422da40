import { AuthLandingScreen } from '@/account/onboarding/AuthLandingScreen';

import type { RootStackTable } from '../../createRouteStack';
import { lazyScreen } from '../../lazyScreen';

export type OnboardingRoutes = {
  AuthLandingScreen: undefined;
  AuthPushNotifScreen: undefined;
  AuthLocationScreen: undefined;
  AuthTrackingScreen: undefined;
  AuthAccountOptionsScreen: undefined;
};

const options = () => ({ headerShown: false, gestureEnabled: false });

export const onboardingRoutes: RootStackTable<OnboardingRoutes> = {
  AuthLandingScreen: { screen: AuthLandingScreen, options },
  AuthPushNotifScreen: {
    screen: lazyScreen(
      async () => (await import('@/account/onboarding/AuthPushNotifScreen')).AuthPushNotifScreen,
    ),
    options,
  },
  AuthLocationScreen: {
    screen: lazyScreen(
      async () => (await import('@/account/onboarding/AuthLocationScreen')).AuthLocationScreen,
    ),
    options,
  },
  AuthTrackingScreen: {
    screen: lazyScreen(
      async () => (await import('@/account/onboarding/AuthTrackingScreen')).AuthTrackingScreen,
    ),
    options,
  },
  AuthAccountOptionsScreen: {
    screen: lazyScreen(
      async () => (await import('@/account/onboarding/AuthAccountOptionsScreen')).AuthAccountOptionsScreen,
    ),
    options,
  },
};
