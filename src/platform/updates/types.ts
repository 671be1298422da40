export type UpdateStatus = 'downloading' | 'installed';

/** An installed update that waits for a restart. */
export type PendingUpdate = {
  /** What was written to it when it was released. */
  description: string;
};

/** New versions of the app's code that come without a visit to the store. */
export type UpdateService = {
  /** Looks for an update now and whenever the shopper comes back to the app, and tells of each one once. */
  follow(onStatusChange: (status: UpdateStatus) => void): () => void;
  getPendingUpdate(): Promise<PendingUpdate | undefined>;
  /** Starts the app again, with the installed update. */
  restart(): Promise<void>;
};
