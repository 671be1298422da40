export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

/** Asks the shopper through the system's own window, except where it says otherwise. Everything may fail. */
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
