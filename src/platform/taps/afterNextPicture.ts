import { flushSync } from 'react-dom';

/** In ms. A hidden page has no next picture. */
const LONGEST_WAIT = 200;

const waiting = new Set<() => void>();

/** Runs what waits at once, and what that leads to: the page is then as the presses so far have left it. */
export const catchUp = () => waiting.forEach(finish => finish());

// The next press or key finds it so. The back button calls `catchUp` itself: for events of the window, such as `popstate`,
// a listener in the capture phase doesn't come first.
for (const next of ['pointerdown', 'keydown']) addEventListener(next, catchUp, true);

/** Calls `run` after the next picture, so that this one isn't held up. Returns a function that cancels it. */
export function afterNextPicture(run: () => void) {
  const finish = () => {
    // Renders at once, as React does for a press itself.
    if (waiting.delete(finish)) flushSync(run);
  };
  waiting.add(finish);
  requestAnimationFrame(() => setTimeout(finish));
  setTimeout(finish, LONGEST_WAIT);
  return () => void waiting.delete(finish);
}
