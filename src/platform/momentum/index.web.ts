import { useEffect, useRef } from 'react';

import type { Momentum, ScrollHandler } from './types';

/** Milliseconds without an event after which the view is at rest. */
const REST = 100;

/** A finger or a mouse holds the page. */
let isHeld = false;
const noteHold = (event: TouchEvent | MouseEvent) => {
  isHeld = 'touches' in event ? event.touches.length > 0 : event.buttons > 0;
};
for (const event of ['touchstart', 'touchend', 'touchcancel', 'mousedown', 'mouseup'] as const) {
  document.addEventListener(event, noteHold, { capture: true, passive: true });
}

/** A browser tells of every scrolling alike, so its beginning and its end are found by the pauses. */
export function useMomentum(begin: ScrollHandler, end: ScrollHandler, drag?: ScrollHandler): Momentum {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latestEnd = useRef(end);
  useEffect(() => {
    latestEnd.current = end;
  });
  useEffect(() => () => clearTimeout(timer.current), []);

  return {
    handlers: {},
    follow(event) {
      const finish = () => {
        if (isHeld) {
          timer.current = setTimeout(finish, REST);
          return;
        }
        timer.current = undefined;
        latestEnd.current(event);
      };
      if (timer.current === undefined) {
        if (isHeld) drag?.(event);
        begin(event);
      }
      clearTimeout(timer.current);
      timer.current = setTimeout(finish, REST);
    },
  };
}
