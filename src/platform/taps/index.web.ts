import type { GestureResponderEvent } from 'react-native';

import { isStray } from './closeTaps';
import { afterPressedLook } from './pressedLook';

/**
 * Whether a press was meant for what the last one has met at the same place, and not for this target. A browser counts
 * the clicks of a mouse, but not the taps of a finger.
 */
export function isStrayPress({ nativeEvent }: GestureResponderEvent, target: unknown): boolean {
  // A press by keyboard can come without an event of the browser.
  const click = nativeEvent as unknown as PointerEvent | undefined;
  if (!click) return false;
  const tap = { target, time: click.timeStamp, x: click.pageX, y: click.pageY };
  return click.pointerType === 'touch' ? isStray(tap) : isStray(tap, click.detail > 1);
}

/** Noted here, because Firefox sets `:active` only after a field has lost its focus. A menu or drag can take `mouseup`. */
let isPressed = false;
for (const type of ['mousedown', 'mouseup', 'dragend', 'contextmenu']) {
  addEventListener(type, () => (isPressed = type === 'mousedown'), true);
}

/**
 * Runs what may move the page once the press under way has met its target, and done its work: a field loses its focus as
 * the press begins.
 */
export function afterPress(run: () => void) {
  if (isPressed) {
    addEventListener('mouseup', () => setTimeout(afterPressedLook, 0, run), { once: true });
  } else run();
}
