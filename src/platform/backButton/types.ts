type PressHandler = () => boolean;

export type BackButton = {
  /** Handlers are called from the newest to the oldest, until one returns true. */
  addHandler(handler: PressHandler): () => void;
  /**
   * For a screen that is left by its header's arrow alone: a browser's button presses the arrow, Android's does nothing.
   */
  leaveToArrow(pressArrow: () => void): () => void;
  /**
   * Connects the browser's back button with the app's navigation: `countSteps` tells how many steps back there are,
   * `goBack` takes one. Call the returned function whenever the number may have changed. Phones don't need this.
   */
  follow(app: { countSteps: () => number; goBack: () => void }): () => void;
};
