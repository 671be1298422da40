/**
 * A gate against repeated calls: it lets the first one through and stops those that follow too closely. A
 * stopped call starts the wait again, so a burst of taps acts once, however long it lasts.
 */
export function createGate(wait: number): () => boolean {
  let lastCall = -Infinity;
  return () => {
    const now = performance.now();
    const isOpen = now - lastCall >= wait;
    lastCall = now;
    return isOpen;
  };
}
