/** Slugs also come from links, with what stands around them there: outer slashes, a query, a place on the page. */
export function cleanSlug(slug: string | number): string {
  const [address = ''] = String(slug).split(/[?#]/);
  return address.replace(/^\/+|\/+$/g, '');
}
