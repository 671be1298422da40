/** Whether the internet can be reached; null while that isn't known. */
export type Reachability = boolean | null;

export type Network = {
  isReachable(): Promise<Reachability>;
  /** Calls the listener with the current state, and after every change. */
  onChange(listener: (isReachable: Reachability) => void): () => void;
};
