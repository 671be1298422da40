import { useQuery } from '@tanstack/react-query';

import { useFnAfterValueHasChanged } from '@/hooks/useFnAfterValueHasChanged';

import { fetchListingParamsForSearch } from './requests';

type Options = {
  /** False holds the question back. */
  enabled?: boolean;
  /** Runs at every end of a request, whatever it brought. */
  onSettled?: () => void;
};

/** What a search for the term opens. Whoever asks for the same term shares the answer. */
export function useProductSearchParams(term: string, { enabled = true, onSettled }: Options = {}) {
  const query = useQuery({
    queryKey: ['product-listings-search', term],
    queryFn: () => fetchListingParamsForSearch(term),
    enabled,
  });
  const { isFetching } = query;
  useFnAfterValueHasChanged(isFetching, () => {
    if (!isFetching) onSettled?.();
  });
  return query;
}
