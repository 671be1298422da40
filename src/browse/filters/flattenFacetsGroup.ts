import { getTopCategories } from '@/catalog/categories/slice';
import type { CategoryList } from '@/catalog/categories/slice';
import { FilterType } from '@/catalog/model/enumerations';
import type { FacetGroup } from '@/catalog/requests/listings';
import { getStoreState } from '@/store/getStore';

import { addCategoryMetadata } from './categories';
import { getSubListDataFromFacet } from './rows';
import type { FilterFacet } from './types';

/** Facets that are never shown. */
const LEFT_OUT = new Set([FilterType.Brands, FilterType['Price Type'], FilterType.Sizes]);

/** The facets of a listing's page, in its order. Sizes are offered for top categories only. */
export function flattenFacetsGroup(
  { facetGroups }: { facetGroups?: FacetGroup[] | null },
  topCategories: CategoryList = getTopCategories(getStoreState().categories),
): FilterFacet[] {
  return (facetGroups ?? []).flatMap(group => {
    if (group.type === FilterType.Categories) return addCategoryMetadata(group);
    if (LEFT_OUT.has(group.type) || group.deep) return [];

    const facet = { ...group, subListData: getSubListDataFromFacet(group) };
    if (group.type !== FilterType['Sizes By Category']) return facet;
    const category = topCategories.byId[group.dynamic!];
    return category ? { ...facet, description: category.name } : [];
  });
}
