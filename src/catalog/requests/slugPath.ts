import { pathSegment } from '@/api/pathSegment';

/**
 * A slug as a path. Slugs also come from links, with what follows the page's address; none may reach another
 * resource of the platform.
 */
export function slugPath(slug: string | number): string {
  const [address = ''] = String(slug).split(/[?#]/);
  return address.split('/').filter(Boolean).map(pathSegment).join('/');
}
