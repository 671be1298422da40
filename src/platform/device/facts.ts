/*
 * Reads the facts from Expo's native modules, with an empty string for each text they leave null.
 */
import * as Application from 'expo-application';
import * as Device from 'expo-device';

import type { DeviceFacts } from './types';

export function readDeviceFacts(): DeviceFacts {
  const version = Application.nativeApplicationVersion ?? '';
  const buildNumber = Application.nativeBuildVersion ?? '';
  // Version 2.1.0 with build 57 gives the readable version 2.1.0.57.
  return {
    brand: Device.brand ?? '',
    bundleId: Application.applicationId ?? '',
    buildNumber,
    deviceId: Device.modelId ?? Device.modelName ?? '',
    readableVersion: `${version}.${buildNumber}`,
    version,
    systemVersion: Device.osVersion ?? '',
    isEmulator: !Device.isDevice,
  };
}
