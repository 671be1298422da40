import { useEffect, useEffectEvent, useRef } from 'react';
import type { RefObject } from 'react';

/** How far, in pixels, a finger must pull to refresh the list. */
const ENOUGH = 120;
/** The list moves by the finger's movement divided by this. */
const RESISTANCE = 2;

export const PULLED_HEIGHT = ENOUGH / RESISTANCE;

type Options = { scroller: RefObject<HTMLElement | null>; onRefresh?: (() => void) | null };

/** Refreshes a list that is pulled down at its top. The `PullIndicator` above the list opens with the pull. */
export function usePullToRefresh({ scroller, onRefresh }: Options) {
  const indicator = useRef<HTMLElement>(null);
  const isOffered = !!onRefresh;
  const refresh = useEffectEvent(() => onRefresh?.());

  useEffect(() => {
    const view = scroller.current;
    if (!view || !isOffered) return;
    let startedAt: number | undefined;
    let pull = 0;

    const setPull = (length: number) => {
      pull = length;
      // Set directly, so that the list doesn't render for every movement.
      const look = length ? `display: flex; height: ${length / RESISTANCE}px; transition: none` : '';
      indicator.current?.setAttribute('style', look);
    };
    const start = ({ touches }: TouchEvent) => {
      startedAt = view.scrollTop <= 0 && touches.length === 1 ? touches[0]!.clientY : undefined;
    };
    const move = ({ touches }: TouchEvent) => {
      if (startedAt === undefined) return;
      // Makes the touchable under the finger cancel its press, as for a real scroll.
      if (pull > 0) view.dispatchEvent(new Event('scroll'));
      setPull(view.scrollTop > 0 ? 0 : Math.min(Math.max(touches[0]!.clientY - startedAt, 0), ENOUGH));
    };
    const end = () => {
      if (pull === ENOUGH) refresh();
      setPull(0);
    };
    const listening = new AbortController();
    const options = { passive: true, signal: listening.signal };
    view.addEventListener('touchstart', start, options);
    view.addEventListener('touchmove', move, options);
    view.addEventListener('touchend', end, options);
    view.addEventListener('touchcancel', () => setPull(0), options);
    return () => listening.abort();
  }, [scroller, isOffered]);

  return indicator;
}
