import { afterNextPicture } from './afterNextPicture';

/** Props of a touchable that keep its pressed look for a moment, in ms. A quick tap would show none without them. */
export const LASTING_LOOK: object = { delayPressOut: 100 };

/**
 * For some seconds after a tap, Chromium lets a page open the keyboard, the share sheet or a window, and copy. Other
 * browsers want that done within the tap.
 */
const CAN_WAIT = navigator.vendor === 'Google Inc.';

/** Runs what a press leads to after the next picture, which shows the pressed look: a new screen takes longer. */
export function afterPressedLook(run: () => void) {
  if (CAN_WAIT) afterNextPicture(run);
  else run();
}
