import { useCallback, useEffect, useRef } from 'react';

/** Runs the operation after the delay, anew whenever one of them changes. Gives a call that cancels it. */
export function useTimeout(run: () => void, delay = 0): () => void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const cancel = useCallback(() => clearTimeout(timer.current), []);

  useEffect(() => {
    timer.current = setTimeout(run, delay);
    return cancel;
  }, [run, delay, cancel]);

  return cancel;
}
