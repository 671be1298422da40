/** Rows from `first` up to, but not including, `end`. */
export type RowRange = { first: number; end: number };

const clamp = (value: number, { first, end }: RowRange) => Math.min(Math.max(value, first), end);

const overlaps = (a: RowRange, b: RowRange) => a.first < b.end && b.first < a.end;

/**
 * The next step from the rendered rows towards the wanted ones. Unwanted rows are removed at once. New rows are added
 * one at a time, visible ones first, so that no step blocks scrolling.
 */
export function stepTowards(rendered: RowRange, wanted: RowRange, seen: RowRange): RowRange {
  if (!overlaps(rendered, seen)) return { first: seen.first, end: Math.min(seen.first + 1, wanted.end) };
  const kept = { first: clamp(rendered.first, wanted), end: clamp(rendered.end, wanted) };

  const isMissingBelow = kept.end < wanted.end;
  const isMissingAbove = kept.first > wanted.first;
  const seenAboveFirst = kept.first > seen.first && kept.end >= seen.end;
  if (isMissingBelow && !seenAboveFirst) return { ...kept, end: kept.end + 1 };
  if (isMissingAbove) return { ...kept, first: kept.first - 1 };
  return kept;
}

export const isSameRange = (a: RowRange, b: RowRange) => a.first === b.first && a.end === b.end;
