import { useEffect, useRef } from 'react';

/** The value at the previous render, and nothing at the first: so a value that is there from the start is new. */
export function usePrevious<Value>(value: Value): Value | undefined {
  const previous = useRef<Value>(undefined);
  useEffect(() => {
    previous.current = value;
  });
  // eslint-disable-next-line react-hooks/refs -- the last render's value is what this is for
  return previous.current;
}
