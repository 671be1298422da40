import { useEffect, useRef } from 'react';

/**
 * The value of the previous render, undefined at first. So unlike with the hook of the same name in `src/hooks`, an
 * initial value counts as new.
 */
export function usePrevious<Value>(value: Value): Value | undefined {
  const previous = useRef<Value>(undefined);
  useEffect(() => {
    previous.current = value;
  });
  // eslint-disable-next-line react-hooks/refs -- the last render's value is what this is for
  return previous.current;
}
