import { infiniteQueryOptions } from '@tanstack/react-query';

import { QUERY_STALE_TIME } from '@/api/queryClient';
import { fetchListing, getNextPage } from '@/catalog/requests/listings';
import type { ListingPage } from '@/catalog/requests/listings';

import { getFilterParams, getSortParams } from './params';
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
  // Every page brings all filters, and of a long list they would be most of what is kept.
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
