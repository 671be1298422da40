/** Pages in the background don't paint, so a timer takes over after this time in ms. */
const LONGEST_WAIT = 100;

/** Calls `run` after the next paint, or before the next key has its effect. Returns a function that cancels it. */
export function afterNextPicture(run: () => void) {
  const finish = () => {
    cancel();
    run();
  };
  let timer = setTimeout(finish, LONGEST_WAIT);
  const request = requestAnimationFrame(() => {
    clearTimeout(timer);
    timer = setTimeout(finish);
  });
  const cancel = () => {
    clearTimeout(timer);
    cancelAnimationFrame(request);
    document.removeEventListener('keydown', finish, true);
  };
  // After the listeners of the window, which may open what takes the focus.
  document.addEventListener('keydown', finish, true);
  return cancel;
}
