import { differenceInMinutes } from 'date-fns/differenceInMinutes';

import { FilterType } from '../model/enumerations';
import type { Category } from '../requests/categories';
import type { SizeScale } from '../requests/products';
import type { CategoriesState } from './reducer';

const MINUTES_FRESH = 5;

/** All below take the `categories` slice. */
export const getTopCategories = (categories: CategoriesState) => categories.top;
export const getTopCategoriesArr = (categories: CategoriesState) => categories.top.result;
export const getTopCategoryById = (categories: CategoriesState, id: number): Category | undefined =>
  categories.top.byId[id];
export const getAllCategories = (categories: CategoriesState) => categories.all;

export const getCategoriesSizeScaleByIdData = (
  categories: CategoriesState,
): Partial<Record<number, SizeScale[]>> => categories.sizeScaleById.data;
export const getIsCategorySizeScaleByIdFetching = (categories: CategoriesState, id: number): boolean =>
  categories.meta.isFetchingSizeScalesById[id] === true;

/** What is read of a listing's facet group here. */
export type SizeFacetGroup = { type: number; dynamic?: number };

/** The categories whose sizes a listing filters by, but whose scales were not fetched yet. */
export function getCategoriesWithoutSizeScale(
  categories: CategoriesState,
  facetGroups: readonly SizeFacetGroup[],
): number[] {
  const known = getCategoriesSizeScaleByIdData(categories);
  return facetGroups
    .filter(({ type, dynamic }) => type === FilterType['Sizes By Category'] && !known[dynamic!])
    .map(({ dynamic }) => dynamic!);
}

/** Both lists share one stamp. */
export const shouldUpdateCategories = ({ meta: { updatedAt } }: CategoriesState): boolean =>
  !updatedAt || differenceInMinutes(Date.now(), updatedAt) >= MINUTES_FRESH;
