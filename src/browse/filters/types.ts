import type { FilterType } from '@/catalog/model/enumerations';

/** A value that a listing can be narrowed to, as the platform sends it. */
export type FacetValueRecord = {
  /** An id or the position of a size. Of the price facet: its lowest price, which is never sent back. */
  value: number;
  /** Of the price facet: the highest price in the list. */
  valueUpperBound?: number;
  description?: string | null;
  slug?: string | null;
  /** Of a category; 0 at the top. */
  parentId?: number;
  /** Of a size: the category in whose scale it is counted. */
  groupsOn?: number;
};

/** Values that belong together. */
export type FacetGroup = {
  type: FilterType;
  /** Its name, for most groups also that of their query parameter. */
  key: string;
  description: string;
  values: FacetValueRecord[][];
  /** Of the sizes of a top category: its id. */
  dynamic?: number;
  /** Of categories: how far below the top they are, from 1. */
  deep?: number;
};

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

/** What a list was opened with and keeps, whatever else is chosen. */
export type FilterSegment = {
  type: FilterType;
  value: number | string;
  parentId?: number;
  description?: string | null;
};
