import { useState } from 'react';

/** The value at the previous drawing; at the first one, the value itself. */
export function usePrevious<Value>(value: Value): Value {
  const [values, setValues] = useState({ current: value, previous: value });
  if (values.current === value) return values.previous;
  setValues({ current: value, previous: values.current });
  return values.current;
}
