/** Every value counts as true, and there is one. */
export function getAllMapValsAreTrue(map: ReadonlyMap<unknown, unknown>): boolean {
  for (const value of map.values()) if (!value) return false;
  return map.size > 0;
}

const byCharacterCode = (a: string, b: string) => (a < b ? -1 : 1);

/** The texts in the order of their keys, in lower case. */
export const sortObjAndJoin = (texts: Readonly<Record<string, string>>, separator = '-'): string =>
  Object.keys(texts)
    .sort(byCharacterCode)
    .map(key => (texts[key] as string).toLowerCase())
    .join(separator);

export const hasKey = <Key extends PropertyKey>(key: Key, value: unknown): value is Record<Key, unknown> =>
  typeof value === 'object' && value !== null && key in value;

/** Results for the elements from the last to the first, each with its own place in the list. */
export const reverseMap = <Element, Result>(
  list: readonly Element[],
  run: (element: Element, index: number, list: readonly Element[]) => Result,
): Result[] =>
  list.reduceRight<Result[]>((results, element, index) => [...results, run(element, index, list)], []);
