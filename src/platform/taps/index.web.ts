import type { GestureResponderEvent } from 'react-native';

import { isMeant } from './doublePress';
import type { Target } from './doublePress';
import { afterPressedLook } from './pressedLook';

/** How the last press began. Not every browser tells that with its click. */
let down: PointerEvent | undefined;
addEventListener('pointerdown', event => (down = event), true);

/** Whether a press was meant for the target that it has met. */
export function isPressMeant({ nativeEvent }: GestureResponderEvent, target: Target): boolean {
  const click = nativeEvent as unknown as MouseEvent | undefined;
  // The page itself clicks for a key that was pressed.
  if (click?.isTrusted === false) return true;
  // Those of keys and screen readers aren't counted.
  if (!click?.detail || !down) return isMeant(target);
  const touch = { begin: down.timeStamp, end: click.timeStamp, x: click.pageX, y: click.pageY };
  return isMeant(target, touch, down.pointerType === 'mouse' ? click.detail : undefined);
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
