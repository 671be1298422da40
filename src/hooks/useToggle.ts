import { useCallback, useMemo, useState } from 'react';

/**
 * A boolean state. `toggle(true)` and `toggle(false)` set it, anything else flips it, so `toggle` can be used as a
 * press handler.
 */
export function useToggle(initial = false): readonly [value: boolean, toggle: (next?: unknown) => void] {
  const [value, setValue] = useState(initial);
  const toggle = useCallback((next?: unknown) => {
    setValue(current => (typeof next === 'boolean' ? next : !current));
  }, []);
  return useMemo(() => [value, toggle] as const, [value, toggle]);
}
