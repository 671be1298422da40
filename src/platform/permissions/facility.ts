import { IOS } from '@/platform/device';

import type { PermissionFacility } from './types';

const sdk = () => import('react-native-permissions');

export const permissionFacility: PermissionFacility = {
  async requestNotifications() {
    const { requestNotifications } = await sdk();
    return (await (IOS ? requestNotifications(['alert', 'badge', 'sound']) : requestNotifications())).status;
  },
  checkNotifications: async () => (await (await sdk()).checkNotifications()).status,
  async requestLocation() {
    const { PERMISSIONS, request } = await sdk();
    return request(IOS ? PERMISSIONS.IOS.LOCATION_ALWAYS : PERMISSIONS.ANDROID.ACCESS_COARSE_LOCATION);
  },
  async requestTracking() {
    const { PERMISSIONS, request } = await sdk();
    return request(PERMISSIONS.IOS.APP_TRACKING_TRANSPARENCY);
  },
  async checkTracking() {
    const { check, PERMISSIONS } = await sdk();
    return check(PERMISSIONS.IOS.APP_TRACKING_TRANSPARENCY);
  },
  openSettings: async () => (await sdk()).openSettings('application'),
};
