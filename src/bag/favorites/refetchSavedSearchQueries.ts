import { queryClient } from '@/api/queryClient';
import { LISTINGS_QUERY_KEY_BASE, SEARCH_QUERY_KEY_BASE } from '@/browse/listing/types';
import type { SavedSearch } from '@/browse/savedSearches/types';

/** Refetches the products of saved searches where they are shown, the others when they are shown next. */
export const refetchSavedSearchQueries = (searches: readonly SavedSearch[]) =>
  Promise.allSettled(
    searches.map(({ searchFetchParams, selectedFilters: filters, sort, categoryId: catId, slug }) =>
      queryClient.invalidateQueries({
        queryKey: [
          searchFetchParams ? SEARCH_QUERY_KEY_BASE : LISTINGS_QUERY_KEY_BASE,
          { filters, sort, searchFetchParams, catId, slug },
        ],
      }),
    ),
  );
