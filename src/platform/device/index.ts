import { readDeviceFacts } from './facts';
import { IOS } from './isIOS';

export { IOS };

/** Facts about the device and the build, read once. */
export const deviceInfo = readDeviceFacts();

export const isIOS14OrNewer = IOS && parseInt(deviceInfo.systemVersion, 10) >= 14;
