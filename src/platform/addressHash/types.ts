/** The part after the "#" of the address that the app was opened with. */
export type AddressHash = {
  /** "" for nothing. */
  read(): Promise<string>;
  /** Changes the address in a browser. A phone has none. */
  write(hash: string): void;
  /** Calls the listener whenever another address is opened, until the returned function is called. */
  listen(listener: (hash: string) => void): () => void;
};
