/** Two taps this close, in milliseconds and points, are one double tap. */
const LONGEST_PAUSE = 300;
const REACH = 30;

let last = { time: 0, x: 0, y: 0 };

/** Whether a tap follows the last one so closely that both are one double tap. */
export function followsClosely(time: number, x: number, y: number): boolean {
  const isClose = time - last.time < LONGEST_PAUSE && Math.hypot(x - last.x, y - last.y) < REACH;
  last = { time, x, y };
  return isClose;
}
