import { useEffect, useState } from 'react';

/** Turns true when so many milliseconds have passed, counted from when `isOn` turned true. */
export function useTrueAfter(milliseconds: number, isOn = true): boolean {
  const [hasPassed, setHasPassed] = useState(false);
  useEffect(() => {
    if (!isOn) return;
    const timer = setTimeout(() => setHasPassed(true), milliseconds);
    return () => {
      clearTimeout(timer);
      setHasPassed(false);
    };
  }, [isOn, milliseconds]);
  return isOn && hasPassed;
}
