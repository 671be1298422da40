import { useState } from 'react';

/** The first value that there ever was: later ones change nothing. */
export function useFirstValue<Value>(value: Value | undefined): Value | undefined {
  const [first, setFirst] = useState(value);
  if (first === undefined && value !== undefined) setFirst(value);
  return first ?? value;
}
