const LONGEST_WAIT = 2000;
/** Where nothing tells when the app is idle, this is long enough for a screen to render. */
const GUESS = 200;

/** Waits until there is nothing more urgent to do. */
export const whenIdle = () =>
  new Promise<void>(resolve => {
    if (typeof requestIdleCallback === 'function') {
      requestIdleCallback(() => resolve(), { timeout: LONGEST_WAIT });
    } else setTimeout(resolve, GUESS);
  });
