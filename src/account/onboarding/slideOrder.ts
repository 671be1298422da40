import { getCatalogRegion } from '@/localization/locale';
import type { RootStackParams } from '@/navigation/routeParams';
import { isIOS14OrNewer } from '@/platform/device';

export type AuthScreen = Extract<keyof RootStackParams, `Auth${string}`>;

const WITH_TRACKING: AuthScreen[] = [
  'AuthLandingScreen',
  'AuthPushNotifScreen',
  'AuthLocationScreen',
  'AuthTrackingScreen',
  'AuthAccountOptionsScreen',
];
const IN_CHINA: AuthScreen[] = ['AuthLandingScreen', 'AuthLocationScreen', 'AuthAccountOptionsScreen'];
const OTHERS: AuthScreen[] = [
  'AuthLandingScreen',
  'AuthPushNotifScreen',
  'AuthLocationScreen',
  'AuthAccountOptionsScreen',
];

/** The slides that a new shopper sees on this device, in their order. */
export function getAuthScreens(): AuthScreen[] {
  if (isIOS14OrNewer) return WITH_TRACKING;
  return getCatalogRegion() === 'CN' ? IN_CHINA : OTHERS;
}

export const getNumAuthScreens = () => getAuthScreens().length;

/** Counts from 1. */
export const getAuthScreenByNumber = (position: number): AuthScreen | undefined =>
  getAuthScreens()[position - 1];

/** Counts from 1. 0 for a slide that isn't shown on this device. */
export const getAuthSlideNum = (routeName: AuthScreen) => getAuthScreens().indexOf(routeName) + 1;
