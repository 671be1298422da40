import { AuthLandingScreen } from '@/account/onboarding/AuthLandingScreen';

import { lazyScreen } from '../../lazyScreen';
import type { RootStackTable } from '../../routeTable';

declare module '@/navigation/routeParams' {
  interface RootStackRoutes {
    AuthLandingScreen: undefined;
    AuthPushNotifScreen: undefined;
    AuthLocationScreen: undefined;
    AuthTrackingScreen: undefined;
    AuthAccountOptionsScreen: undefined;
  }
}

const options = () => ({ headerShown: false, gestureEnabled: false });

export const onboardingRoutes: RootStackTable<
  | 'AuthLandingScreen'
  | 'AuthPushNotifScreen'
  | 'AuthLocationScreen'
  | 'AuthTrackingScreen'
  | 'AuthAccountOptionsScreen'
> = {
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
