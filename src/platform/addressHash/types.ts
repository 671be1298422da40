/** What stands behind the "#" of the address that the app was opened with. */
export type AddressHash = {
  /** "" for nothing. */
  read(): Promise<string>;
  /** Shows it in the address, where there is a place for that. */
  write(hash: string): void;
  /** Tells of every address that is opened later, until the returned function is called. */
  listen(listener: (hash: string) => void): () => void;
};
