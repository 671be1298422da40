import { useLayoutEffect, useRef } from 'react';

/**
 * Runs the operation when the value turns true, before that is seen. A value that starts true never runs it.
 */
export function useFnAfterValueBecomesTruthy(value: unknown, run: () => void): void {
  const wasTruthy = useRef(Boolean(value));

  useLayoutEffect(() => {
    const hasTurned = Boolean(value) && !wasTruthy.current;
    wasTruthy.current = Boolean(value);
    if (hasTurned) run();
  });
}
