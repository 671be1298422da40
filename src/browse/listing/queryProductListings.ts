import { infiniteQueryOptions } from '@tanstack/react-query';

import { QUERY_STALE_TIME } from '@/api/queryClient';
import { fetchListing } from '@/catalog/requests/fetchListing';

import { getFilterParams, getSortParams } from './params';
import type { ListingPage, ListingQueryKey } from './types';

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
  const answer = await fetchListing<ListingPage>(request);
  // Every page brings all filters, and of a long list they would be most of what is kept.
  return pageParam > 1 ? { ...answer, facetGroups: undefined } : answer;
}

/** Whether the platform has answered with a page of products at all. */
export const hasListingResData = (page?: Partial<ListingPage>): page is ListingPage =>
  page?.products !== undefined && page.searchTerm !== undefined;

/** The products of all pages, in their order. */
export const getEntries = (pages: readonly ListingPage[] = []) =>
  pages.filter(hasListingResData).flatMap(({ products }) => products.entries);

export const getNextPage = ({ products }: Pick<ListingPage, 'products'>): number | undefined =>
  products && products.number < products.totalPages ? products.number + 1 : undefined;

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
