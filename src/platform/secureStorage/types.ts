/** An encrypted key-value store of its own name. Every operation fails rather than lose data silently. */
export type SecureStorage = {
  read(key: string): Promise<string | undefined>;
  write(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
};
