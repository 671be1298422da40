import { useEffect, useRef } from 'react';

import type { Momentum, ScrollHandler } from './types';

/** Milliseconds without an event after which the view is at rest. */
const REST = 100;

/** True while a finger or a mouse button is down. */
let isHeld = false;
const noteHold = (event: TouchEvent | MouseEvent) => {
  isHeld = 'touches' in event ? event.touches.length > 0 : event.buttons > 0;
};
for (const event of ['touchstart', 'touchend', 'touchcancel', 'mousedown', 'mouseup'] as const) {
  document.addEventListener(event, noteHold, { capture: true, passive: true });
}

/** Browsers don't report momentum, so start and end are detected by pauses between scroll events. */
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
