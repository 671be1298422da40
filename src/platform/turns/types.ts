/** Keeps apart what must not happen at the same time, also in two browser tabs. */
export type Turns = {
  /** Does the work when all earlier work of this name has ended. */
  inTurn<Result>(name: string, work: () => Promise<Result>): Promise<Result>;
  /** Marks something as used. Returns the function that ends it; a closed tab ends it too. */
  startUse(name: string): () => void;
  isInUse(name: string): Promise<boolean>;
};
