import { useEffect, useRef } from 'react';

/** The value at the previous drawing; at the first one, the value itself. */
export function usePrevious<Value>(value: Value): Value {
  const previous = useRef(value);
  useEffect(() => {
    previous.current = value;
  });
  // eslint-disable-next-line react-hooks/refs -- the last drawing's value is what this is for
  return previous.current;
}
