import { startTransition, useEffect, useEffectEvent, useRef, useState } from 'react';

import { createRowHeights } from './rowHeights';
import { isSameRange, stepTowards } from './rowRange';
import type { RowRange } from './rowRange';

/** In heights of the list: how much is rendered above and below what is visible. */
const MARGIN = 1;

type Options = {
  rowCount: number;
  rowsAtFirst: number;
  /** In heights of the list. */
  endThreshold: number;
  onEndReached?: () => void;
};

/**
 * Decides which rows of a list exist. They follow the scrolling by one row a frame, so that however fast the list
 * goes by, the page answers.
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

  /** Tells once of every end, and again when the shopper comes back to it. */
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
    // Drawn bit by bit, between the frames.
    if (!isSameRange(rendered, next)) startTransition(() => setRendered(next));
    watchEnd(view);
  });

  const follow = useEffectEvent(() => {
    frame.current ??= requestAnimationFrame(() => {
      frame.current = undefined;
      followNow();
    });
  });

  // Every step that was rendered asks for the next one.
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
