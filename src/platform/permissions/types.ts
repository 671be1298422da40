export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

/** Asks the shopper through the system's own window. Everything may fail. */
export type PermissionFacility = {
  requestNotifications(): Promise<PermissionStatus>;
  requestLocation(): Promise<PermissionStatus>;
  /** iOS only. */
  requestTracking(): Promise<PermissionStatus>;
  /** iOS only. Doesn't ask. */
  checkTracking(): Promise<PermissionStatus>;
};
