import type { FilterType } from '@/catalog/model/enumerations';
import type { FacetGroup, FacetValueRecord } from '@/catalog/requests/listings';

/** A row that the shopper can choose. */
export type FacetValue = Omit<FacetValueRecord, 'value'> & {
  value: number | string;
  meta: {
    isSelected: boolean;
    /** `key` is the query parameter that the row feeds, `value` the title of what it belongs to. */
    parentKeyVal: { key: string; value: string };
    /** What is sent in place of `value`. */
    modifiedValue?: number | string;
  };
  type?: FilterType;
  // Of categories, which form a tree:
  key?: number | string;
  deep?: number;
  subListData?: FacetValue[];
  /** The places of the rows above this one, from the top. */
  path?: number[];
};

export type RowsFacet = FacetGroup & { subListData: FacetValue[] };

/** The sizes of all top categories in one place; each keeps a facet of its own. */
export type CombinedSizesFacet = FacetGroup & { subListData: RowsFacet[] };

/** What a list can be filtered by, with the shopper's choices. */
export type FilterFacet = RowsFacet | CombinedSizesFacet;

/** The filter model of a list before it is asked for. */
export const EMPTY_FILTER_DATA: FilterFacet[] = [];
