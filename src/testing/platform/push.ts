import type { NotificationData, PushService } from '@/platform/push/types';

/** What the service knows of the phone; tests fill and read it, and open notifications. */
export const pushDevice = {
  tags: {} as Record<string, string>,
  externalUserId: undefined as string | undefined,
  isDisabled: false,
  openNotification: (_data: NotificationData) => undefined as void,
};

export const pushService: PushService = {
  start: () => undefined,
  setNotificationOpenedHandler: handler => (pushDevice.openNotification = handler),
  setInAppMessageClickHandler: () => undefined,
  getTags: async () => ({ ...pushDevice.tags }),
  sendTags: tags => void Object.assign(pushDevice.tags, tags),
  deleteTag: name => void delete pushDevice.tags[name],
  setExternalUserId: id => void (pushDevice.externalUserId = id),
  removeExternalUserId: () => void (pushDevice.externalUserId = undefined),
  disablePush: isDisabled => void (pushDevice.isDisabled = isDisabled),
};
