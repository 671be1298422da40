/** A page in the background draws nothing. */
const LONGEST_WAIT = 100;

/** Runs when the picture under way has been drawn. Returns a function that calls it off. */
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
