/** The presses of a double press have a pause this short, in ms, and are this near, in points. */
export const LONGEST_PAUSE = 450;
const REACH = 30;

/** Something to press. After a press it takes no other one for so many ms. */
export type Target = { wait: number };

/** When a finger came down and when it left, in ms, and where. */
type Touch = { begin: number; end: number; x: number; y: number };

/** For keys and screen readers. */
function pressWithoutFinger(): Touch {
  const now = performance.now();
  return { begin: now, end: now, x: NaN, y: NaN };
}

let last: Omit<Touch, 'begin'> & { target?: Target } = { end: -Infinity, x: NaN, y: NaN };

/**
 * Whether a press was meant for the target that it has met. The second one of a double press wasn't, nor another one right
 * after it: the same target would act again, and another one has only come under the finger. A browser counts the clicks
 * of a mouse by itself.
 */
export function isMeant(target: Target, touch = pressWithoutFinger(), clicks?: number): boolean {
  // Phones have another clock for touches than for screen readers.
  const pause = Math.abs(touch.begin - last.end);
  const isNear = Math.hypot(touch.x - last.x, touch.y - last.y) < REACH;
  const isDouble = clicks ? clicks > 1 : pause < LONGEST_PAUSE && isNear;
  const isSecond = target === last.target ? pause < target.wait : isDouble;
  last = { ...touch, target: isSecond ? last.target : target };
  return !isSecond;
}
