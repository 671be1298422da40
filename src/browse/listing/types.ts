import type { GENDER } from '@/catalog/model/enumerations';

import type { FacetValue } from '../filters/types';
import type { SearchFetchParams } from '../search/intent';
import type { SortOption } from '../sort/options';

/** Category and slug lists. */
export const LISTINGS_QUERY_KEY_BASE = 'productListings';
/** Lists that a search has found. */
export const SEARCH_QUERY_KEY_BASE = 'searchListings';
export type QueryKeyBase = typeof LISTINGS_QUERY_KEY_BASE | typeof SEARCH_QUERY_KEY_BASE;

/** What the shopper has chosen in a list. */
type ListingChoice = {
  filters: FacetValue[];
  sort: SortOption;
  /** In whose size scale the chosen sizes are counted. */
  gender?: GENDER;
};

/** One list of products. The query cache tells lists apart by the values in here. */
export type ListingQueryKey = readonly [
  base: QueryKeyBase,
  ListingChoice & { searchFetchParams?: SearchFetchParams; catId?: number; slug?: string },
];
