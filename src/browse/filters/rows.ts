import { FilterType } from '@/catalog/model/enumerations';
import type { FacetGroup } from '@/catalog/requests/listings';
import { filterTexts } from '@/localization/texts/filterTexts';

import { getPriceRangeSubListData, isPriceFacet } from './price';
import type { FacetValue } from './types';

const getIsAnySizeFacet = (type: FilterType): boolean =>
  type === FilterType.Sizes || type === FilterType['Sizes By Category'];

/** Sizes feed one parameter, whatever category they are counted in. */
const getParentKeyVal = ({ type, key }: FacetGroup) =>
  getIsAnySizeFacet(type)
    ? { key: 'sizes', value: filterTexts.filterTypes[FilterType.Sizes]! }
    : { key, value: key };

/** The rows of a facet, none of them chosen. A value that has no name can't be offered. */
export function getSubListDataFromFacet(facet: FacetGroup): FacetValue[] {
  if (isPriceFacet(facet)) return getPriceRangeSubListData(facet);
  const parentKeyVal = getParentKeyVal(facet);
  return facet.values
    .flat()
    .filter(({ description }) => description)
    .map(value => ({ ...value, meta: { isSelected: false, parentKeyVal, modifiedValue: value.value } }));
}

export const setSelectableValue = (row: FacetValue, isSelected: boolean): FacetValue => ({
  ...row,
  meta: { ...row.meta, isSelected },
});
