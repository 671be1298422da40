/**
 * Debounces on the leading edge: the first call passes, those that follow within the wait don't. A stopped call
 * starts the wait again, so a burst of calls counts once, however long it lasts.
 */
export function createDebounce(wait: number): () => boolean {
  let lastCall = -Infinity;
  return () => {
    const now = performance.now();
    const isOpen = now - lastCall >= wait;
    lastCall = now;
    return isOpen;
  };
}
