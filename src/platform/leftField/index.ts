/** A phone tells in time that the app is being left. */
export const onFieldLeft = (_listen: () => void) => () => undefined;
