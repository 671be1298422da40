/*
 * Fills the same facts from the app's settings and fixed values, without asking the browser about
 * its brand, model or system.
 */
import { settings } from '@/platform/settings';

import type { DeviceFacts } from './types';

export function readDeviceFacts(): DeviceFacts {
  return {
    brand: 'browser',
    bundleId: settings.BUNDLE_IDENTIFIER,
    buildNumber: settings.BUILD_NUMBER,
    deviceId: 'browser',
    readableVersion: `${settings.APP_VERSION}.${settings.BUILD_NUMBER}`,
    version: settings.APP_VERSION,
    systemVersion: '',
    isEmulator: false,
  };
}
