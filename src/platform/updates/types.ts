export type UpdateStatus = 'downloading' | 'installed';

/** An installed update that waits for a restart. */
export type PendingUpdate = {
  /** The description that was published with the update. */
  description: string;
};

/** Over-the-air updates of the app's code. */
export type UpdateService = {
  /** Checks for updates now and whenever the app comes to the foreground. Each update is reported once. */
  follow(onStatusChange: (status: UpdateStatus) => void): () => void;
  getPendingUpdate(): Promise<PendingUpdate | undefined>;
  /** Starts the app again, with the installed update. */
  restart(): Promise<void>;
};
