import { useEffect, useLayoutEffect, useRef } from 'react';

import { performLayoutAnimation } from '@/animations/performLayoutAnimation';

/** The value at the previous render; at the first one, the value itself. */
export function usePrevious<Value>(value: Value): Value {
  const previous = useRef(value);
  useEffect(() => {
    previous.current = value;
  });
  // eslint-disable-next-line react-hooks/refs -- the last render's value is what this is for
  return previous.current;
}

/** The value is another one than at the previous render. */
export const useHasValueChanged = (value: unknown): boolean => usePrevious(value) !== value;

/** Runs the operation at every change of the value, before the change is seen. */
export function useFnAfterValueHasChanged(value: unknown, run: () => void): void {
  const last = useRef(value);

  useLayoutEffect(() => {
    const hasChanged = value !== last.current;
    last.current = value;
    if (hasChanged) run();
  });
}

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

/** Lets the layout slide into place whenever the value changes. */
export const useLayoutAnimation = (value: unknown): void =>
  useFnAfterValueHasChanged(value, performLayoutAnimation);

export const useLayoutAnimationOnChange = useLayoutAnimation;
