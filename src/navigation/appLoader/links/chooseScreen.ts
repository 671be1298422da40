import type { CategoryNode } from '@/catalog/categories/tree';
import { ENABLE_MULTI_CAT_PLPS } from '@/platform/build';
import type { LinkParams, OpenedLink } from '@/platform/deepLinks/types';

import type { RouteTarget } from '../../routeParams';
import { rootRoutes } from '../../tree/rootRoutes';
import { canonical_url_parser } from '../../shopLinks/canonicalUrlParser';

type FindCategory = (id: number) => Pick<CategoryNode, 'name' | 'subCategories'> | undefined;

/** False for a text that was cut within an emoji, which can't be URL-encoded. */
function isWhole(text: string): boolean {
  try {
    encodeURIComponent(text);
    return true;
  } catch {
    return false;
  }
}

/** Reads a link's parameter, which can be of any type. Only texts and numbers are accepted. */
function readText(params: LinkParams, name: string): string | undefined {
  const value = params[name];
  const isText = typeof value === 'number' || (typeof value === 'string' && isWhole(value));
  return isText ? String(value) : undefined;
}

const readId = (text: string) =>
  /^\d+$/.test(text) && Number.isSafeInteger(Number(text)) ? Number(text) : undefined;

/** The social title of a set's page is the set's name and the shop's. */
export function getSetTitleFromTwitterTitle(title: unknown): string | undefined {
  const [name, ...rest] = typeof title === 'string' ? title.split('- Mirelka') : [];
  return rest.length > 0 ? name?.trim() : undefined;
}

function openCategory(categoryId: string, findCategory: FindCategory): RouteTarget | undefined {
  const id = readId(categoryId);
  const node = id === undefined ? undefined : findCategory(id);
  if (!node) return undefined;

  const children = ENABLE_MULTI_CAT_PLPS
    ? Object.entries(node.subCategories).map(([childId, { name }]) => ({ id: Number(childId), name }))
    : [];
  const listing = children.length > 0 ? { childrenCategories: children } : { categoryId: id };
  return { name: 'ProductListingsScreen', params: { categoryName: node.name, ...listing } };
}

const openListing = (slug: string | undefined, categoryName: string): RouteTarget | undefined =>
  slug ? { name: 'ProductListingsScreen', params: { slug, categoryName } } : undefined;

const openProduct = (productId: number | undefined): RouteTarget | undefined =>
  productId ? { name: 'ProductDetailsScreen', params: { productId } } : undefined;

/** Links can open only screens without parameters. */
function openRoute(name: string): RouteTarget | undefined {
  const isOpenToLinks =
    Object.hasOwn(rootRoutes, name) && !rootRoutes[name as keyof typeof rootRoutes].needsParams;
  return isOpenToLinks ? ({ name, params: undefined } as RouteTarget) : undefined;
}

/**
 * The screen that a link opens. The first kind of target in the link decides. If its value is invalid, the link opens
 * nothing.
 */
export function chooseScreen(
  { params, uri }: OpenedLink,
  findCategory: FindCategory,
): RouteTarget | undefined {
  if (!params) return undefined;
  const read = (name: string) => readText(params, name);

  const address = params['+clicked_branch_link'] === true ? read('$canonical_url') : readText({ uri }, 'uri');
  const shop = canonical_url_parser(address ?? '');
  const categoryId = read('categoryId');
  const categorySlug = read('categorySlug');
  const set = shop.setsSlug ?? read('setSlugOrId');
  const productId = read('simpleskuId');
  const path = read('navigation_path');

  const searchKeyword = read('searchKeyword');
  if (searchKeyword) return { name: 'SearchResultsScreen', params: { searchKeyword } };
  if (categoryId !== undefined) return openCategory(categoryId, findCategory);
  if (categorySlug !== undefined || shop.shoppingCategoryName) {
    return openListing(categorySlug || shop.shoppingCategoryName, read('categorySlugLabel') ?? '');
  }
  if (set !== undefined) {
    const title = getSetTitleFromTwitterTitle(params.$twitter_title) ?? read('setTitle') ?? '';
    return set ? { name: 'ProductSetListingsScreen', params: { slugOrId: set, title } } : undefined;
  }
  if (productId !== undefined || shop.shoppingProductId) {
    return openProduct(productId ? readId(productId) : shop.shoppingProductId);
  }
  if (shop.curatedUrl) return { name: 'CollectionScreen', params: { url: shop.curatedUrl } };
  return path === undefined ? undefined : openRoute(path);
}
