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

/** Whether the value differs from that of the previous render. */
export const useHasValueChanged = (value: unknown): boolean => usePrevious(value) !== value;

/** Calls `run` after every change of the value, before the change is painted. */
export function useFnAfterValueHasChanged(value: unknown, run: () => void): void {
  const last = useRef(value);

  useLayoutEffect(() => {
    const hasChanged = value !== last.current;
    last.current = value;
    if (hasChanged) run();
  });
}

/** Calls `run` when the value becomes true, before that is painted. Not if it is true from the start. */
export function useFnAfterValueBecomesTruthy(value: unknown, run: () => void): void {
  const wasTruthy = useRef(Boolean(value));

  useLayoutEffect(() => {
    const hasTurned = Boolean(value) && !wasTruthy.current;
    wasTruthy.current = Boolean(value);
    if (hasTurned) run();
  });
}

/** Animates the layout whenever the value changes. */
export const useLayoutAnimation = (value: unknown): void =>
  useFnAfterValueHasChanged(value, performLayoutAnimation);

export const useLayoutAnimationOnChange = useLayoutAnimation;
