/** The positions of a lower and an upper bound in one list of entries. */
export interface Range {
  from: number;
  until: number;
}

export interface RangeEntry<Value> {
  label: string;
  value: Value;
}

export type RangeValues<Value> = { from?: Value | null; until?: Value | null };

/**
 * Finds the positions of two values. A missing one means its end of the list. If several entries have the same value,
 * the selected one is preferred, and otherwise the widest range.
 */
export function findRange<Value>(
  entries: readonly RangeEntry<Value>[],
  { from, until }: RangeValues<Value>,
  current?: Range,
): Range {
  const keepOr = (index: number | undefined, value: Value | null | undefined, other: number) =>
    index !== undefined && entries[index]?.value === value ? index : other;
  const first = from == null ? 0 : entries.findIndex(entry => entry.value === from);
  const last = until == null ? entries.length - 1 : entries.findLastIndex(entry => entry.value === until);
  return {
    from: Math.max(keepOr(current?.from, from, first), 0),
    until: Math.max(keepOr(current?.until, until, last), 0),
  };
}

/** Keeps the lower bound below the upper one, by moving the other bound by one step if necessary. */
export function moveFrom(position: number, { until }: Range, count: number): Range {
  if (position < until) return { from: position, until };
  return position < count - 1
    ? { from: position, until: position + 1 }
    : { from: Math.max(position - 1, 0), until: position };
}

export function moveUntil(position: number, { from }: Range, count: number): Range {
  if (position > from) return { from, until: position };
  return position > 0 ? { from: position - 1, until: position } : { from: 0, until: Math.min(1, count - 1) };
}
