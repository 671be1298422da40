import { flushSync } from 'react-dom';

/** Props of a touchable that keep its pressed look for a moment, in ms. A quick tap would show none without them. */
export const LASTING_LOOK: object = { delayPressOut: 100 };

/**
 * For some seconds after a tap, Chromium lets a page open the keyboard, the share sheet or a window, and copy. Other
 * browsers want that done within the tap.
 */
const CAN_WAIT = navigator.vendor === 'Google Inc.';

/** In ms. A hidden page has no next picture. */
const LONGEST_WAIT = 200;

const waiting: (() => void)[] = [];

/** Renders at once what each changes, as React does for a press itself, so that the next one finds it. */
function runWaiting() {
  for (let run = waiting.shift(); run; run = waiting.shift()) flushSync(run);
}

if (CAN_WAIT) {
  // The next press, key or step back finds the page as the last press has left it.
  for (const next of ['pointerdown', 'keydown', 'popstate']) addEventListener(next, runWaiting, true);
}

/**
 * Runs what a press leads to after the next picture, which shows the pressed look: a new screen takes longer. Presses
 * keep their order.
 */
export function afterPressedLook(run: () => void) {
  if (!CAN_WAIT) {
    run();
    return;
  }
  waiting.push(run);
  requestAnimationFrame(() => setTimeout(runWaiting));
  setTimeout(runWaiting, LONGEST_WAIT);
}
