/**
 * One value as one piece of a path. Ids and slugs also come from links, so none may reach another path.
 */
export function pathSegment(value: string | number): string {
  const text = String(value);
  if (text === '' || text === '.' || text === '..') throw new Error(`No path segment: "${text}"`);
  return encodeURIComponent(text);
}

/** A value that may itself hold several pieces, joined by slashes. */
export const pathSegments = (value: string): string => value.split('/').map(pathSegment).join('/');

type QueryValue = string | number | boolean | null | undefined;
export type Query = { [parameter: string]: QueryValue | readonly (string | number)[] };

/** A list goes as one parameter, its entries apart by commas. Parameters without a value are left out. */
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
