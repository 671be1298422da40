import { useQuery } from '@tanstack/react-query';

import { useFnAfterValueHasChanged } from '@/hooks/valueChanges';

import { getListingOrProductParams, isValidListingParams, isValidProductParams } from './intent';
import type { ProductAnswer, SearchFetchParams } from './intent';
import { fetchKeysFromSearch } from './requests';

/** What a search for this term opens. */
export async function fetchListingParamsForSearch(term: string): Promise<SearchFetchParams | ProductAnswer> {
  const params = getListingOrProductParams(await fetchKeysFromSearch(term));
  if (isValidListingParams(params) || isValidProductParams(params)) return params;
  throw new Error(`No valid listingParams found for "${term}"`);
}

type SearchQueryKey = readonly [base: 'product-listings-search', term: string];

/** The request depends only on the query key, so that equal search terms share one answer. */
const queryProductListingsParamsBySearchTerm = ({ queryKey: [, term] }: { queryKey: SearchQueryKey }) =>
  fetchListingParamsForSearch(term);

type Options = {
  /** False delays the request. */
  enabled?: boolean;
  /** Runs at every end of a request, whatever it brought. */
  onSettled?: () => void;
};

/** What a search for the term opens. */
export function useProductSearchParams(term: string, { enabled = true, onSettled }: Options = {}) {
  const query = useQuery({
    queryKey: ['product-listings-search', term] as SearchQueryKey,
    queryFn: queryProductListingsParamsBySearchTerm,
    enabled,
  });
  const { isFetching } = query;
  useFnAfterValueHasChanged(isFetching, () => {
    if (!isFetching) onSettled?.();
  });
  return query;
}
