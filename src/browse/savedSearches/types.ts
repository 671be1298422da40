import type { GENDER } from '@/catalog/model/enumerations';

import type { FacetValue, FilterFacet } from '../filters/types';
import type { SearchFetchParams } from '../search/intent';
import type { SortOption } from '../sort/options';

/**
 * A saved search. It is stored on the device for years, so every change of this type must still read what earlier
 * versions have stored.
 */
export type SavedSearch = {
  key: string;
  /** The search term, or the name of the category; "" when none was known. */
  name: string;
  // One of these identifies the list. They are checked in this order.
  categoryId?: number;
  slug?: string;
  searchFetchParams?: SearchFetchParams;

  sort: SortOption;
  selectedFilters: FacetValue[];
  filterData: FilterFacet[];
  /** In whose size scale the chosen sizes are counted. */
  activeGenderSizeScale?: GENDER;
};

/** What was changed of a saved search. */
export type SavedSearchEdit = {
  sortSelection?: SortOption;
  /** The filter as it was applied, and the categories that were chosen with it. */
  filters?: FilterFacet[];
  selectedCategories?: FacetValue[];
  activeGenderSizeScale?: GENDER;
};
