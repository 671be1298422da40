import { settings } from '@/platform/settings';

import type { DeviceFacts } from './types';

export function readDeviceFacts(): DeviceFacts {
  return {
    brand: 'browser',
    bundleId: settings.BUNDLE_IDENTIFIER,
    buildNumber: '1',
    deviceId: 'browser',
    readableVersion: `${settings.APP_VERSION}.1`,
    version: settings.APP_VERSION,
    systemVersion: '',
    isEmulator: false,
  };
}
