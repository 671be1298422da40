import { record } from '@/platform/recorder';

import { LOCAL_PATHS } from '../../../config/localPlatform';
import type { PermissionFacility } from './types';

/**
 * Browsers aren't asked for permissions: a closed page gets no notifications, and the web app doesn't use the location.
 * An overlooked prompt would also block onboarding.
 */
const decline = (request: keyof PermissionFacility) => async () => {
  record('permissions', request, null);
  return 'unavailable' as const;
};

/** Set by the local platform's page that replaces the system's settings. */
const areNotificationsAllowed = () => localStorage.getItem('areNotificationsAllowed') === 'true';

export const permissionFacility: PermissionFacility = {
  requestNotifications: decline('requestNotifications'),
  checkNotifications: async () => (areNotificationsAllowed() ? 'granted' : 'denied'),
  requestLocation: decline('requestLocation'),
  requestTracking: decline('requestTracking'),
  checkTracking: decline('checkTracking'),
  openSettings: async () => void window.open(LOCAL_PATHS.phoneSettings, '_blank', 'noopener'),
};
