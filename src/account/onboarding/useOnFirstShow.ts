import { useEffect, useRef } from 'react';

/** Runs the operation once in the life of a screen, when it has been shown. */
export function useOnFirstShow(run: () => void): void {
  const hasRun = useRef(false);
  useEffect(() => {
    if (hasRun.current) return;
    hasRun.current = true;
    run();
  });
}
