/** Props of a touchable that keep its pressed look for a moment. On a phone the system does. */
export const LASTING_LOOK: object = {};

/** Runs what a press leads to as soon as the pressed look can be seen. A phone shows that by itself. */
export const afterPressedLook = (run: () => void) => run();
