import type { GENDER } from '@/catalog/model/enumerations';
import { isDefined } from '@/utils/records';

import type { FacetValue } from '../filters/types';
import type { SortOption } from '../sort/options';
import type { QueryKeyBase } from './types';

export type SavedChoice = {
  selectedFilters: readonly FacetValue[];
  selectedSort: SortOption;
  activeGenderSizeScale?: GENDER;
};

type ListAndChoice = SavedChoice & {
  queryKeyType: QueryKeyBase;
  searchName?: string;
  categoryId?: number;
  slug?: string;
};

const isGiven = (value: unknown) => value !== undefined && value !== null;

const normalizeSavedSearchKey = (key: string): string => key.toLowerCase();

/** The price row has no name, and its value is the same for every range. */
const describeFilter = ({ description, value, meta: { parentKeyVal, modifiedValue } }: FacetValue) =>
  [description, parentKeyVal.key === 'price' ? modifiedValue : value, parentKeyVal.key]
    .filter(isGiven)
    .join('-');

function createKeyForFiltersAndSorts({
  selectedFilters,
  selectedSort,
  activeGenderSizeScale,
}: SavedChoice): string {
  if (selectedFilters.length === 0) return selectedSort.label;
  return [selectedSort.label, ...selectedFilters.map(describeFilter), activeGenderSizeScale]
    .filter(isDefined)
    .join('-');
}

/** The key that identifies a list with its filters and sort order. */
export function getSavedSearchKey({
  queryKeyType,
  searchName,
  categoryId,
  slug,
  ...choice
}: ListAndChoice): string {
  const base = `${queryKeyType}-${searchName ?? categoryId ?? slug}`;
  const choiceKey = createKeyForFiltersAndSorts(choice);
  return choiceKey ? normalizeSavedSearchKey(`${base}-${choiceKey}`) : base;
}
