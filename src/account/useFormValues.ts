import { useCallback, useState } from 'react';

/** The texts of a form whose screen keeps them, and the operation that its inputs report to. */
export function useFormValues<Values extends Record<string, string>>(initialValues: Values) {
  const [values, setValues] = useState(initialValues);
  const changeText = useCallback(
    (text: string, stateKey: string) => setValues(last => ({ ...last, [stateKey]: text })),
    [],
  );
  return { values, changeText };
}
