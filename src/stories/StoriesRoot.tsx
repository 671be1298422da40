/** The story catalogue's root, in place of the app's. */
export const StoriesRoot = () => null;
