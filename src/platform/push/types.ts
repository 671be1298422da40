/** What a notification carries beside its text. */
export type NotificationData = Record<string, unknown>;

/** A tap on something in a message that the service shows within the app. */
export type InAppMessageClick = { name?: string; url?: string };

export type PushService = {
  start(appId: string): void;
  /** The one handler of opened notifications; setting it again replaces it. */
  setNotificationOpenedHandler(handler: (data: NotificationData) => void): void;
  setInAppMessageClickHandler(handler: (click: InAppMessageClick) => void): void;
  /** Tags are texts that the service keeps of this device, for campaigns to choose by. */
  getTags(): Promise<Record<string, string>>;
  sendTags(tags: Record<string, string>): void;
  deleteTag(name: string): void;
  setExternalUserId(id: string): void;
  removeExternalUserId(): void;
  /** Keeps this device out of all notifications, whatever the system would allow. */
  disablePush(isDisabled: boolean): void;
};
