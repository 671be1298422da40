import { infiniteQueryOptions } from '@tanstack/react-query';

import { QUERY_STALE_TIME } from '@/api/queryClient';
import type { CategoryList } from '@/catalog/categories/slice';
import { FilterType } from '@/catalog/model/enumerations';
import { getProductId, getProductMerchantId } from '@/catalog/model/identity';
import type { Product } from '@/catalog/model/types';
import { fetchListing, getNextPage } from '@/catalog/requests/listings';
import type { ListingPage } from '@/catalog/requests/listings';

import type { FacetValue } from '../filters/types';
import { stringifyQueryParams } from '../search/intent';
import type { SortOption } from '../sort/options';
import type { ListingQueryKey } from './types';

type PageRequest = { queryKey: ListingQueryKey; pageParam?: number };

/** Loads one page of the list that the key describes. Filters win over what the list was opened with. */
export async function queryProductListings({ queryKey, pageParam = 1 }: PageRequest): Promise<ListingPage> {
  const [, { filters, sort, gender, searchFetchParams, catId, slug }] = queryKey;
  const chosen = { ...getSortParams(sort), ...getFilterParams(filters) };
  const page = { pageIndex: pageParam, gender };

  const request = searchFetchParams
    ? {
        segment: searchFetchParams.slugsUrl,
        params: { ...page, ...searchFetchParams.queryParams, ...chosen },
      }
    : { slug, params: { categories: catId, ...page, ...chosen } };
  const answer = await fetchListing(request);
  // Every page contains all filters, which would take most of the cache. Only those of the first page are kept.
  return pageParam > 1 ? { ...answer, facetGroups: undefined } : answer;
}

/** The products of all pages, in their order. */
export const getEntries = (pages: readonly ListingPage[] = []) =>
  pages.flatMap(({ products }) => products.entries);

/** How every list of products is asked for and kept. */
export const listingQuery = (queryKey: ListingQueryKey) =>
  infiniteQueryOptions({
    queryKey,
    queryFn: queryProductListings,
    initialPageParam: 1,
    getNextPageParam: getNextPage,
    staleTime: QUERY_STALE_TIME.FIVE_MINUTES,
    refetchOnMount: false,
    refetchOnWindowFocus: false,
  });

/** The top categories whose sizes a list offers; "" for one that isn't known. */
export const getCategoryNames = ({ facetGroups }: Pick<ListingPage, 'facetGroups'>, { byId }: CategoryList) =>
  (facetGroups ?? [])
    .filter(({ type }) => type === FilterType['Sizes By Category'])
    .map(({ dynamic }) => byId[dynamic!]?.name ?? '');

/** Two merchants may offer the same product in one list. */
export const keyExtractor = (product: Product, index: number): string =>
  `${getProductId(product)}-${getProductMerchantId(product) || index}`;

export const getSortParams = ({ params }: SortOption): Record<string, string> =>
  Object.fromEntries(
    params.filter(({ param }) => param !== 'default').map(({ param, value }) => [param, value]),
  );

/** What chosen filters add to a request. A product set also needs to know in which categories sizes were chosen. */
export function getFilterParams(
  rows: readonly FacetValue[],
  withSizeCategories = false,
): Record<string, string> {
  const valuesByParam = new Map<string, Set<string | number>>();
  const add = (param: string, value: string | number) =>
    valuesByParam.set(param, (valuesByParam.get(param) ?? new Set()).add(value));

  for (const { value, groupsOn, meta } of rows) {
    const param = meta.parentKeyVal.key;
    for (const sent of [meta.modifiedValue ?? value].flat()) add(param, sent);
    if (withSizeCategories && param === 'sizes' && groupsOn) add('categories', groupsOn);
  }
  return stringifyQueryParams(
    Object.fromEntries([...valuesByParam].map(([param, values]) => [param, [...values]])),
  );
}
