import { useLayoutEffect, useRef } from 'react';

/** Runs the operation at every change of the value, before the change is seen. */
export function useFnAfterValueHasChanged(value: unknown, run: () => void): void {
  const last = useRef(value);

  useLayoutEffect(() => {
    const hasChanged = value !== last.current;
    last.current = value;
    if (hasChanged) run();
  });
}
