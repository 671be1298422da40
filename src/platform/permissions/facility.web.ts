import type { PermissionFacility } from './types';

const unavailable = async () => 'unavailable' as const;

export const permissionFacility: PermissionFacility = {
  async requestNotifications() {
    const answer = await Notification.requestPermission();
    return answer === 'default' ? 'denied' : answer;
  },
  requestLocation: () =>
    new Promise(resolve => {
      navigator.geolocation.getCurrentPosition(
        () => resolve('granted'),
        ({ code, PERMISSION_DENIED }) => resolve(code === PERMISSION_DENIED ? 'denied' : 'granted'),
      );
    }),
  requestTracking: unavailable,
  checkTracking: unavailable,
};
