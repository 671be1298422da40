/** Keeps apart what must not happen at the same time, also in two browser tabs. */
export type Turns = {
  /**
   * Does the work when all earlier work of this name has ended. Work that takes very long can ask whether its turn is over,
   * because others have stopped waiting. `longestWait`, in ms, is for work that would rather run too early than late.
   */
  inTurn<Result>(
    name: string,
    work: (isOver: () => boolean) => Promise<Result>,
    longestWait?: number,
  ): Promise<Result>;
  /** Marks something as used. Returns the function that ends it; a closed tab ends it too. */
  startUse(name: string): () => void;
  isInUse(name: string): Promise<boolean>;
};
