import { readDeviceFacts } from './facts';
import { IOS } from './isIOS';

export { IOS };

/** What the phone and the build say of themselves, read once. */
export const deviceInfo = readDeviceFacts();

export const isIOS14OrNewer = IOS && parseInt(deviceInfo.systemVersion, 10) >= 14;
