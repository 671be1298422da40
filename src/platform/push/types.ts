/** The custom data of a notification. */
export type NotificationData = Record<string, unknown>;

/** A tap in a message that the push service shows inside the app. */
export type InAppMessageClick = { name?: string; url?: string };

export type PushService = {
  start(appId: string): void;
  /** The one handler of opened notifications; setting it again replaces it. */
  setNotificationOpenedHandler(handler: (data: NotificationData) => void): void;
  setInAppMessageClickHandler(handler: (click: InAppMessageClick) => void): void;
  /** The tags that the push service has stored for this device. */
  getTags(): Promise<Record<string, string>>;
  sendTags(tags: Record<string, string>): void;
  deleteTag(name: string): void;
  setExternalUserId(id: string): void;
  removeExternalUserId(): void;
  /** Stops all notifications to this device, also if the system allows them. */
  disablePush(isDisabled: boolean): void;
};
