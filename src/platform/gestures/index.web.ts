/** In a browser the navigation works without the gesture library. Components that need it import it themselves. */
export {};
