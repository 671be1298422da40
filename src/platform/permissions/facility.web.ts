import { record } from '@/platform/recorder';

import { LOCAL_PATHS } from '../../../config/localPlatform';
import type { PermissionFacility } from './types';

/**
 * Nothing reaches a closed page, and nothing here needs to know where the shopper is. So the browser isn't asked:
 * its question can be overlooked, and the screen would wait for the answer.
 */
const decline = (request: keyof PermissionFacility) => async () => {
  record('permissions', request, null);
  return 'unavailable' as const;
};

/** Kept by the local platform's page that stands in for the system's settings. */
const areNotificationsAllowed = () => localStorage.getItem('areNotificationsAllowed') === 'true';

export const permissionFacility: PermissionFacility = {
  requestNotifications: decline('requestNotifications'),
  checkNotifications: async () => (areNotificationsAllowed() ? 'granted' : 'denied'),
  requestLocation: decline('requestLocation'),
  requestTracking: decline('requestTracking'),
  checkTracking: decline('checkTracking'),
  openSettings: async () => void window.open(LOCAL_PATHS.phoneSettings, '_blank', 'noopener'),
};
