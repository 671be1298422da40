import * as Application from 'expo-application';

import { IOS } from './isIOS';

/** The identifier under which installed apps have encrypted what they keep. */
export async function getUniqueDeviceId(): Promise<string> {
  const id = IOS ? await Application.getIosIdForVendorAsync() : Application.getAndroidId();
  if (!id) throw new Error('The device does not tell its identifier');
  return id;
}
