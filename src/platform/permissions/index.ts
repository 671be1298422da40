import { setIsBranchTrackingEnabled } from '@/platform/deepLinks';
import { IOS } from '@/platform/device';

import { permissionFacility } from './facility';
import type { PermissionStatus } from './types';

const orUnavailable = (request: () => Promise<PermissionStatus>) =>
  request().catch(() => 'unavailable' as const);

export const requestPushNotifPermission = () => orUnavailable(permissionFacility.requestNotifications);

/** Doesn't ask the shopper. */
export const isPushNotifPermitted = async () =>
  (await orUnavailable(permissionFacility.checkNotifications)) === 'granted';

/** Returns whether they have opened. */
export const openSettings = (): Promise<boolean> =>
  permissionFacility.openSettings().then(
    () => true,
    () => false,
  );

async function followTrackingPermission(ask: () => Promise<PermissionStatus>) {
  if (!IOS) return;
  setIsBranchTrackingEnabled((await orUnavailable(ask)) === 'granted');
}

export const requestAndHandleIOSTrackingPermission = () =>
  followTrackingPermission(permissionFacility.requestTracking);

/** Applies the earlier answer, without asking again. */
export const checkAndHandleIOSTrackingPermission = () =>
  followTrackingPermission(permissionFacility.checkTracking);

/**
 * Asks for the location permission. With a single callback, that one is called for any answer. A failed request counts
 * as denied.
 */
export async function requestLocationPermission(
  onGranted: () => void = () => undefined,
  onDenied = onGranted,
) {
  const status = await orUnavailable(permissionFacility.requestLocation);
  if (status === 'granted') onGranted();
  else onDenied();
}
