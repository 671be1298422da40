import { logEventWithParams } from '@/analytics/events';
import type { SavedSearch } from '@/browse/savedSearches/types';
import { useHomeTabNavigation } from '@/navigation/screenNavigation';
import { stringifyObjectValues } from '@/utils/stringifyObjectValues';

function logSeeAll({ name, slug, categoryId, selectedFilters, sort, activeGenderSizeScale }: SavedSearch) {
  const filterArray = selectedFilters.map(({ description, parentId, value, meta }) =>
    JSON.stringify({
      description,
      parentId,
      value,
      parentKey: meta.parentKeyVal.key,
      activeGenderSizeScale,
    }),
  );
  const values = {
    categoryName: categoryId !== undefined || slug ? name : '',
    searchTerm: categoryId !== undefined ? '' : name,
    filterArray,
    sortOptions: sort.label,
  };
  logEventWithParams('saveSearchSeeAllResultsTap', stringifyObjectValues(values));
}

/** Opens the whole list of a saved search, as it was saved. */
export function useOpenSavedSearch() {
  const { navigate } = useHomeTabNavigation();

  return (search: SavedSearch) => {
    logSeeAll(search);
    const { name, slug, categoryId, searchFetchParams } = search;
    const choice = {
      selectedFilters: search.selectedFilters,
      filterData: search.filterData,
      selectedSort: search.sort,
      activeGenderSizeScale: search.activeGenderSizeScale,
    };
    if (slug) navigate('ProductListingsScreen', { slug, categoryName: name, ...choice });
    else if (categoryId !== undefined) {
      navigate('ProductListingsScreen', { categoryId, categoryName: name, ...choice });
    } else navigate('SearchResultsScreen', { searchKeyword: name, searchFetchParams, ...choice });
  };
}
