import { useQuery } from '@tanstack/react-query';

import { useFnAfterValueHasChanged } from '@/hooks/useFnAfterValueHasChanged';

import { fetchListingParamsForSearch } from './requests';

type SearchQueryKey = readonly [base: 'product-listings-search', term: string];

/** The key alone decides what is asked, so that whoever asks for the same term shares the answer. */
const queryProductListingsParamsBySearchTerm = ({ queryKey: [, term] }: { queryKey: SearchQueryKey }) =>
  fetchListingParamsForSearch(term);

type Options = {
  /** False holds the question back. */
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
