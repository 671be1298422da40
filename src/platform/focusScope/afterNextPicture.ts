/** Pages in the background don't paint, so a timer takes over after this time in ms. */
const LONGEST_WAIT = 100;

/** Calls `run` after the next paint. Returns a function that cancels it. */
export function afterNextPicture(run: () => void) {
  let timer = setTimeout(() => {
    cancelAnimationFrame(request);
    run();
  }, LONGEST_WAIT);
  const request = requestAnimationFrame(() => {
    clearTimeout(timer);
    timer = setTimeout(run);
  });
  return () => {
    clearTimeout(timer);
    cancelAnimationFrame(request);
  };
}
