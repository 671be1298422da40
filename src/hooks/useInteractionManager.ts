import { useEffect, useState } from 'react';

/** The longest that a screen takes to slide in. */
const TRANSITION = 400;

/** False while the screen slides in, then true: the moment for work that would make it stutter. */
export function useInteractionManager(): boolean {
  const [isSettled, setIsSettled] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsSettled(true), TRANSITION);
    return () => clearTimeout(timer);
  }, []);

  return isSettled;
}
