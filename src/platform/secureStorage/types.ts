/** An encrypted key-value store. Every operation rejects rather than lose data silently. */
export type SecureStorage = {
  id: string;
  read(key: string): Promise<string | undefined>;
  write(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
  /** Copies an entry, if there is one. Browsers copy it encrypted as it is. */
  copyTo(target: SecureStorage, key: string): Promise<void>;
};
