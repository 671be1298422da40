import * as Application from 'expo-application';

import { IOS } from './isIOS';

/**
 * The identifier whose beginning encrypts the app's storage. Another one would make the storage of installed apps
 * unreadable.
 */
export async function getUniqueDeviceId(): Promise<string> {
  const id = IOS ? await Application.getIosIdForVendorAsync() : Application.getAndroidId();
  if (!id) throw new Error('The device does not tell its identifier');
  return id;
}
