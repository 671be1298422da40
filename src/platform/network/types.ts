/** Whether the internet can be reached; null while that isn't known. */
export type Reachability = boolean | null;

export type Network = {
  isReachable(): Promise<Reachability>;
  /** Reports how things stand, and then every change. */
  onChange(listener: (isReachable: Reachability) => void): () => void;
};
