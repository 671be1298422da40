import { isAbsoluteUrl } from '@/utils/isAbsoluteUrl';

import type { RouteTarget } from '../routeParams';
import { canonical_url_parser } from './canonicalUrlParser';

type Tap = { type: string; target: RouteTarget };

/** Finds the page of the app for an address of the shop. Other addresses open as web pages. */
function findTap(url: string, title: string): Tap | undefined {
  const { curatedUrl, setsSlug, shoppingProductId, shoppingCategoryName } = canonical_url_parser(url);
  if (curatedUrl) {
    return { type: 'Curated Selection', target: { name: 'CollectionScreen', params: { url: curatedUrl } } };
  }
  if (setsSlug) {
    const params = { title, slugOrId: setsSlug };
    return { type: 'Product Set', target: { name: 'ProductSetListingsScreen', params } };
  }
  if (shoppingProductId) {
    const params = { productId: shoppingProductId };
    return { type: 'Product', target: { name: 'ProductDetailsScreen', params } };
  }
  if (shoppingCategoryName) {
    const params = { slug: shoppingCategoryName, categoryName: title };
    return { type: 'Product Set', target: { name: 'ProductListingsScreen', params } };
  }
  if (!isAbsoluteUrl(url)) return undefined;
  return { type: 'Journal Unit', target: { name: 'WebViewScreen', params: { url, label: title } } };
}

/** Opens the address of a content block. Returns what kind of page it was. */
export async function parseUrlAndNavigate(
  url: string,
  navigate: (...target: [RouteTarget['name'], RouteTarget['params']]) => void,
  title: string,
  reportTapType: (type: string) => void,
): Promise<void> {
  const tap = findTap(url, title);
  if (!tap) return;
  reportTapType(tap.type);
  navigate(tap.target.name, tap.target.params);
}
