import type { InAppMessageClickEvent, NotificationClickEvent } from 'react-native-onesignal';

import type { PushService } from './types';

/** Loaded with the first call, so that the app starts without it. */
const sdk = async () => (await import('react-native-onesignal')).OneSignal;

let openedListener: ((event: NotificationClickEvent) => void) | undefined;
let clickListener: ((event: InAppMessageClickEvent) => void) | undefined;

export const pushService: PushService = {
  start: async appId => (await sdk()).initialize(appId),

  async setNotificationOpenedHandler(handler) {
    const { Notifications } = await sdk();
    if (openedListener) Notifications.removeEventListener('click', openedListener);
    openedListener = ({ notification }) =>
      handler((notification.additionalData ?? {}) as Record<string, unknown>);
    Notifications.addEventListener('click', openedListener);
  },
  async setInAppMessageClickHandler(handler) {
    const { InAppMessages } = await sdk();
    if (clickListener) InAppMessages.removeEventListener('click', clickListener);
    clickListener = ({ result }) => handler({ name: result.actionId, url: result.url });
    InAppMessages.addEventListener('click', clickListener);
  },

  getTags: async () => (await sdk()).User.getTags(),
  sendTags: async tags => (await sdk()).User.addTags(tags),
  deleteTag: async name => (await sdk()).User.removeTag(name),
  setExternalUserId: async id => (await sdk()).login(id),
  removeExternalUserId: async () => (await sdk()).logout(),
  async disablePush(isDisabled) {
    const { pushSubscription } = (await sdk()).User;
    if (isDisabled) pushSubscription.optOut();
    else pushSubscription.optIn();
  },
};
