import { record } from '@/platform/recorder';

import type { PermissionFacility } from './types';

/**
 * Nothing reaches a closed page, and nothing here needs to know where the shopper is. So the browser isn't asked:
 * its question can be overlooked, and the screen would wait for the answer.
 */
const decline = (request: keyof PermissionFacility) => async () => {
  record('permissions', request, null);
  return 'unavailable' as const;
};

export const permissionFacility: PermissionFacility = {
  requestNotifications: decline('requestNotifications'),
  requestLocation: decline('requestLocation'),
  requestTracking: decline('requestTracking'),
  checkTracking: decline('checkTracking'),
};
