export type DeviceFacts = {
  brand: string;
  /** The app's bundle or package identifier. */
  bundleId: string;
  buildNumber: string;
  /** The device's model, such as "iPhone14,5". */
  deviceId: string;
  /** The app's version with its build number. */
  readableVersion: string;
  version: string;
  systemVersion: string;
  isEmulator: boolean;
};
