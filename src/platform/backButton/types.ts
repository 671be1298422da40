type PressHandler = () => boolean;

export type BackButton = {
  /** The newest handler is asked first; one that returns true has dealt with the press. */
  addHandler(handler: PressHandler): () => void;
  /**
   * For the browser, whose button works through the page's history: how many steps back the app has, and how
   * to go one. The result tells it that the number may have changed. On a phone the navigation needs no help.
   */
  follow(app: { countSteps: () => number; goBack: () => void }): () => void;
};
