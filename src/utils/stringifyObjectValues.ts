type Text = string | number | boolean | null | undefined | readonly unknown[];

function toText(value: unknown): string {
  if (Array.isArray(value)) return JSON.stringify(value);
  if (typeof value === 'object' && value !== null) {
    throw new Error('must pass in object with string | number as values');
  }
  return String(value);
}

/** Every value as a text, cut to the given length: the form in which analytics services take properties. */
export const stringifyObjectValues = <Key extends string>(
  record: Readonly<Record<Key, Text>>,
  maxLength?: number,
): Record<Key, string> =>
  Object.fromEntries(
    Object.entries(record).map(([key, value]) => [key, toText(value).slice(0, maxLength)]),
  ) as Record<Key, string>;
