import type { GENDER } from '@/catalog/model/enumerations';

import { getAllSelectedFacets, getHasAtLeastOneSelectedSizeFacet } from './selection';
import type { FacetValue, FilterFacet } from './types';

/** What the shopper has applied in the filter modal. Chosen categories come apart from the model. */
export type AppliedFilters = [filterData: FilterFacet[], gender: GENDER, categories: FacetValue[]];

/** All that this means for a list. Sizes are sent with the gender in whose scale they were chosen. */
export function readAppliedFilters(...[filterData, gender, categories]: AppliedFilters) {
  const rows = getAllSelectedFacets(filterData);
  return {
    selectedFilters: [...rows, ...categories],
    gender: getHasAtLeastOneSelectedSizeFacet(rows) ? gender : undefined,
  };
}
