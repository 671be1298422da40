import { useCallback, useEffect, useRef, useState } from 'react';

import { SharedStyles } from '@/styles/layout';

/** Becomes true so many ms after `isOn` has become true. */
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

/** Becomes true when a wait is long enough for a spinner. One that only flashes up is worse than none. */
export const useIsSlow = (isWaiting = true): boolean => useTrueAfter(300, isWaiting);

/** The longest that a screen takes to slide in. */
const TRANSITION = 400;

/** False while the screen slides in. Expensive work should wait until it is true. */
export const useInteractionManager = (): boolean => useTrueAfter(TRANSITION);

/** Becomes true when something has been usable for a second. What costs money takes no press before. */
export const useIsSafeToPress = (isUsable = true): boolean => useTrueAfter(1000, isUsable);

/** The style of a page that takes no press before. */
export const useDelayedPressStyle = (isUsable = true) =>
  useIsSafeToPress(isUsable) ? undefined : SharedStyles.untouchable;

/** How long, in ms, people go on pressing where something was that has moved away. */
const REACTION_TIME = 300;

/** False right after rows have gone: a press that was under way would meet another row. */
export function useIsAtRest(rowCount: number): boolean {
  const [restingCount, setRestingCount] = useState(rowCount);
  if (rowCount > restingCount) setRestingCount(rowCount);
  useEffect(() => {
    const timer = setTimeout(() => setRestingCount(rowCount), REACTION_TIME);
    return () => clearTimeout(timer);
  }, [rowCount]);
  return rowCount >= restingCount;
}

/** Calls `run` after the delay, and again whenever one of the two changes. Returns a function that cancels it. */
export function useTimeout(run: () => void, delay = 0): () => void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const cancel = useCallback(() => clearTimeout(timer.current), []);

  useEffect(() => {
    timer.current = setTimeout(run, delay);
    return cancel;
  }, [run, delay, cancel]);

  return cancel;
}
