import { startTransition, useEffect, useEffectEvent, useRef, useState } from 'react';

import { createRowHeights } from './rowHeights';
import { isSameRange, stepTowards } from './rowRange';
import type { RowRange } from './rowRange';

/** How much is rendered above and below the visible rows, in multiples of the list's height. */
const MARGIN = 1;

type Options = {
  rowCount: number;
  rowsAtFirst: number;
  /** In heights of the list. */
  endThreshold: number;
  onEndReached?: () => void;
};

/**
 * Decides which rows of a list are rendered. The range follows the scrolling by one row per frame, so that the page
 * stays responsive however fast the list moves.
 */
export function useRenderedRows({ rowCount, rowsAtFirst, endThreshold, onEndReached }: Options) {
  const scroller = useRef<HTMLElement>(null);
  /** The element before the first row. */
  const start = useRef<HTMLElement>(null);
  const frame = useRef<number>(undefined);
  const rowCountAtEnd = useRef<number>(undefined);
  const [heights] = useState(createRowHeights);
  const [rendered, setRendered] = useState<RowRange>({ first: 0, end: rowsAtFirst });

  const findRows = (from: number, until: number): RowRange => ({
    first: heights.findRow(from, rowCount),
    end: heights.findRow(until, rowCount) + 1,
  });

  /** Calls `onEndReached` once near the end, and again when the shopper returns there or the list has grown. */
  const watchEnd = useEffectEvent(({ scrollHeight, scrollTop, clientHeight }: HTMLElement) => {
    const isNear = scrollHeight - scrollTop - clientHeight < endThreshold * clientHeight;
    if (isNear && rowCountAtEnd.current !== rowCount) onEndReached?.();
    rowCountAtEnd.current = isNear ? rowCount : undefined;
  });

  const followNow = useEffectEvent(() => {
    const view = scroller.current;
    // On a covered screen the list has no height.
    if (!view?.clientHeight || rowCount === 0) return;
    const top = view.scrollTop - (start.current?.offsetTop ?? 0);
    const bottom = top + view.clientHeight;
    const margin = MARGIN * view.clientHeight;
    const next = stepTowards(rendered, findRows(top - margin, bottom + margin), findRows(top, bottom));
    // As a transition, so that React can interrupt the rendering for input.
    if (!isSameRange(rendered, next)) startTransition(() => setRendered(next));
    watchEnd(view);
  });

  const follow = useEffectEvent(() => {
    frame.current ??= requestAnimationFrame(() => {
      frame.current = undefined;
      followNow();
    });
  });

  // Each rendered step schedules the next one.
  useEffect(() => follow(), [rendered, rowCount]);

  useEffect(() => {
    const view = scroller.current;
    if (!view) return;
    const sizes = new ResizeObserver(() => follow());
    sizes.observe(view);
    view.addEventListener('scroll', follow, { passive: true });
    return () => {
      sizes.disconnect();
      view.removeEventListener('scroll', follow);
      cancelAnimationFrame(frame.current ?? 0);
      frame.current = undefined;
    };
  }, []);

  const first = Math.min(rendered.first, rowCount);
  const end = Math.min(rendered.end, rowCount);
  return {
    scroller,
    start,
    first,
    end,
    heights,
    heightBefore: heights.sum(0, first),
    heightAfter: heights.sum(end, rowCount),
  };
}
