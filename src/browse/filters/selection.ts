import { FilterType } from '@/catalog/model/enumerations';
import type { GENDER } from '@/catalog/model/enumerations';

import {
  describePriceRange,
  getDefaultBoundsForPriceFilter,
  getPriceRangeSubListData,
  isPriceFacet,
  toRangeText,
} from './price';
import { setSelectableValue } from './rows';
import { isCombinedSizeByCategoriesFacet } from './sizes';
import type { FacetValue, FilterFacet, RowsFacet } from './types';

export const isCategoriesFacet = ({ type }: FilterFacet): boolean => type === FilterType.Categories;

/** Chosen categories are not among them: they are kept apart from the rows. */
function getSelectedRows(facet: FilterFacet): FacetValue[] {
  if (isCombinedSizeByCategoriesFacet(facet)) return facet.subListData.flatMap(getSelectedRows);
  const rows = (facet as RowsFacet).subListData;
  if (!isPriceFacet(facet)) return rows.filter(({ meta }) => meta.isSelected);
  const wholeRange = toRangeText(getDefaultBoundsForPriceFilter(facet));
  return rows[0]?.meta.modifiedValue === wholeRange ? [] : rows;
}

export const getRowIdentity = ({ value, slug, meta }: FacetValue): string =>
  JSON.stringify([value, slug, meta.parentKeyVal.key]);

/** All chosen rows of a model, each once. */
export function getAllSelectedFacets(filterData: readonly FilterFacet[]): FacetValue[] {
  const byIdentity = new Map<string, FacetValue>();
  for (const row of filterData.flatMap(getSelectedRows)) {
    const identity = getRowIdentity(row);
    if (!byIdentity.has(identity)) byIdentity.set(identity, row);
  }
  return [...byIdentity.values()];
}

export const getHasAtLeastOneSelectedSizeFacet = (rows?: readonly FacetValue[]): boolean =>
  !!rows?.some(({ meta }) => meta.parentKeyVal.key === 'sizes');

/** "(3)" or "($100-$250)": what is chosen of a facet, for its title. */
export function getLabelForSelectedFacetsRow(
  facet: FilterFacet,
  chosenCategories: readonly FacetValue[] = [],
): string | undefined {
  if (isCategoriesFacet(facet) && chosenCategories.length > 0) return `(${chosenCategories.length})`;
  const rows = getSelectedRows(facet);
  if (rows.length === 0) return undefined;
  return isPriceFacet(facet)
    ? `(${describePriceRange(String(rows[0]!.meta.modifiedValue))})`
    : `(${rows.length})`;
}

const deselectRows = (facet: RowsFacet): RowsFacet => ({
  ...facet,
  subListData: facet.subListData.map(row => setSelectableValue(row, false)),
});

export function resetFacetSelectionState(facet: FilterFacet): FilterFacet {
  if (isCombinedSizeByCategoriesFacet(facet)) {
    return { ...facet, subListData: facet.subListData.map(deselectRows) };
  }
  if (isPriceFacet(facet)) return { ...facet, subListData: getPriceRangeSubListData(facet) };
  return deselectRows(facet as RowsFacet);
}

/** What the shopper has applied in the filter modal. Chosen categories come apart from the model. */
export type AppliedFilters = [filterData: FilterFacet[], gender: GENDER, categories: FacetValue[]];

/**
 * Converts the applied filters into a list's parameters. Sizes are sent with the gender in whose scale they were
 * selected.
 */
export function readAppliedFilters(...[filterData, gender, categories]: AppliedFilters) {
  const rows = getAllSelectedFacets(filterData);
  return {
    selectedFilters: [...rows, ...categories],
    gender: getHasAtLeastOneSelectedSizeFacet(rows) ? gender : undefined,
  };
}
