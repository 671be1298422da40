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
