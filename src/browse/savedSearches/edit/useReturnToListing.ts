import { useRootNavigation } from '@/navigation/screenNavigation';

import type { SavedSearch } from '../types';

/** Goes back to the list that a saved search is of, and shows it as the search is now. */
export function useReturnToListing() {
  const navigation = useRootNavigation();
  return (search: SavedSearch) => {
    const { name, slug, categoryId, searchFetchParams, selectedFilters, filterData, sort } = search;
    const selection = {
      selectedFilters,
      filterData,
      selectedSort: sort,
      activeGenderSizeScale: search.activeGenderSizeScale,
    };
    if (slug) {
      navigation.navigate('ProductListingsScreen', { slug, categoryName: name, ...selection });
    } else if (categoryId) {
      navigation.navigate('ProductListingsScreen', { categoryId, categoryName: name, ...selection });
    } else {
      navigation.navigate('SearchResultsScreen', { searchKeyword: name, searchFetchParams, ...selection });
    }
  };
}
