export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

/** Each function opens the system's permission dialog, except where noted. All may reject. */
export type PermissionFacility = {
  requestNotifications(): Promise<PermissionStatus>;
  /** Doesn't ask. */
  checkNotifications(): Promise<PermissionStatus>;
  requestLocation(): Promise<PermissionStatus>;
  /** iOS only. */
  requestTracking(): Promise<PermissionStatus>;
  /** iOS only. Doesn't ask. */
  checkTracking(): Promise<PermissionStatus>;
  /** The app's page in the system's settings, where the shopper can change all of them. */
  openSettings(): Promise<void>;
};
