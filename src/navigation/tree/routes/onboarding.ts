import type { RootStackTable } from '../../routeTable';
import { landingStandIn, standIn } from './standIns';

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
  AuthLandingScreen: { screen: landingStandIn, options },
  AuthPushNotifScreen: { screen: standIn, options },
  AuthLocationScreen: { screen: standIn, options },
  AuthTrackingScreen: { screen: standIn, options },
  AuthAccountOptionsScreen: { screen: standIn, options },
};
