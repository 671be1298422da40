import { FilterType } from '@/catalog/model/enumerations';
import type { FacetGroup } from '@/catalog/requests/listings';
import { filterTexts } from '@/localization/texts/filterTexts';

import { EMPTY_FILTER_DATA } from './types';
import type { CombinedSizesFacet, FilterFacet, RowsFacet } from './types';

const COMBINED_KEY = 'combined-sizebycategory-facet';

const isSizeByCategoryFacet = ({ type }: FacetGroup) => type === FilterType['Sizes By Category'];

export const isCombinedSizeByCategoriesFacet = (facet: FilterFacet): facet is CombinedSizesFacet =>
  facet.key === COMBINED_KEY && isSizeByCategoryFacet(facet);

/** Gathers the sizes of all categories in one facet, at the place of the first. */
export function combineSizeByCategoryFacets(
  filterData: readonly FilterFacet[] = EMPTY_FILTER_DATA,
): FilterFacet[] {
  const sizes = filterData.filter(isSizeByCategoryFacet) as RowsFacet[];
  const [first] = sizes;
  if (!first) return [...filterData];
  const combined: CombinedSizesFacet = {
    ...first,
    key: COMBINED_KEY,
    description: filterTexts.filterTypes[FilterType.Sizes]!,
    subListData: sizes,
  };
  return filterData.flatMap(facet => {
    if (!isSizeByCategoryFacet(facet)) return facet;
    return facet === first ? combined : [];
  });
}

/** Undoes the above. */
export const separateSizeFacets = (filterData: readonly FilterFacet[]): FilterFacet[] =>
  filterData.flatMap(facet => (isCombinedSizeByCategoriesFacet(facet) ? facet.subListData : facet));
