/** How long, in ms, and how near, in points, a tap may still be meant for what was at its place before. */
const LONGEST_PAUSE = 1000;
const REACH = 24;
/** The longest pause of a double tap. Who goes back far taps the arrow of one screen after the other, more slowly. */
const DOUBLE_TAP = 300;

/** What was tapped, what that does, when and where. */
type Tap = { target: unknown; action: unknown; time: number; x: number; y: number };

let last: Tap = { target: undefined, action: undefined, time: -Infinity, x: 0, y: 0 };

function followsClosely({ action, time, x, y }: Tap): boolean {
  const longestPause = action === last.action ? DOUBLE_TAP : LONGEST_PAUSE;
  return time - last.time < longestPause && Math.hypot(x - last.x, y - last.y) < REACH;
}

/**
 * Whether a tap that follows the last one closely has met something else. Such taps are forgotten, so that the new
 * target answers soon, however often it is tapped.
 */
export function isStray(tap: Tap, isClose = followsClosely(tap)): boolean {
  const hasMissed = isClose && tap.target !== last.target;
  if (!hasMissed) last = tap;
  return hasMissed;
}
