/** Two taps this close, in milliseconds and points, are one double tap. */
const LONGEST_PAUSE = 300;
const REACH = 30;

/** What was tapped, when and where. */
type Tap = { target: unknown; time: number; x: number; y: number };

let last: Tap = { target: undefined, time: -Infinity, x: 0, y: 0 };

const followsClosely = ({ time, x, y }: Tap): boolean =>
  time - last.time < LONGEST_PAUSE && Math.hypot(x - last.x, y - last.y) < REACH;

/** Whether the second tap of a double tap, or another one right after it, has met something else than the first. */
export function isStray(tap: Tap, isClose = followsClosely(tap)): boolean {
  const hasMissed = isClose && tap.target !== last.target;
  last = hasMissed ? { ...tap, target: last.target } : tap;
  return hasMissed;
}
