import { getAllSelectedFacets } from '../filters/selection';
import { getSavedSearchKey } from '../listing/savedSearchKey';
import { LISTINGS_QUERY_KEY_BASE, SEARCH_QUERY_KEY_BASE } from '../listing/types';
import type { SavedSearch, SavedSearchEdit } from './types';

/** The key under which a list with these choices finds its saved search. */
export function getUpdatedSavedSearchKey(search: SavedSearch): string {
  const { name, slug, categoryId, searchFetchParams, selectedFilters, sort, activeGenderSizeScale } = search;
  return getSavedSearchKey({
    queryKeyType: searchFetchParams ? SEARCH_QUERY_KEY_BASE : LISTINGS_QUERY_KEY_BASE,
    searchName: slug ? undefined : name,
    categoryId,
    slug,
    selectedFilters,
    selectedSort: sort,
    activeGenderSizeScale,
  });
}

/** Applies an edit to a saved search. Missing fields stay unchanged, except the gender, which is removed. */
export function applyEdit(
  saved: SavedSearch,
  { sortSelection, filters, selectedCategories = [], activeGenderSizeScale }: SavedSearchEdit,
): SavedSearch {
  const edited: SavedSearch = {
    ...saved,
    sort: sortSelection ?? saved.sort,
    filterData: filters ?? saved.filterData,
    selectedFilters: filters
      ? [...getAllSelectedFacets(filters), ...selectedCategories]
      : saved.selectedFilters,
    activeGenderSizeScale,
  };
  return { ...edited, key: getUpdatedSavedSearchKey(edited) };
}
