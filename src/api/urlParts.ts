/**
 * Encodes a value as one segment of a path. Ids and slugs also come from links, which must not be able to reach other
 * paths.
 */
export function pathSegment(value: string | number): string {
  const text = String(value);
  if (text === '' || text === '.' || text === '..') throw new Error(`No path segment: "${text}"`);
  return encodeURIComponent(text);
}

/** The same for a value with several segments, joined by slashes. */
export const pathSegments = (value: string): string => value.split('/').map(pathSegment).join('/');

type QueryValue = string | number | boolean | null | undefined;
export type Query = { [parameter: string]: QueryValue | readonly (string | number)[] };

/** A list becomes one parameter with comma-separated values. Parameters without a value are left out. */
export function toQuery(query: Query = {}): string {
  const parameters = Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(
      ([name, value]) =>
        `${encodeURIComponent(name)}=${[value]
          .flat()
          .map(entry => encodeURIComponent(entry!))
          .join(',')}`,
    );
  return parameters.length > 0 ? `?${parameters.join('&')}` : '';
}
