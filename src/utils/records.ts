/** The record's own keys, in their order. */
export const typedKeys = <Entries extends object>(record: Entries) =>
  Object.keys(record) as (keyof Entries)[];

/** The record's own values, in the order of their keys. */
export const typedValues = <Entries extends object>(record: Entries) =>
  Object.values(record) as Entries[keyof Entries][];

/** Drops absent elements from a list; null is kept. */
export const isDefined = <Value>(value: Value | undefined): value is Value => value !== undefined;
