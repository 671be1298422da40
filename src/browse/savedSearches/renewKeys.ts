import { getUpdatedSavedSearchKey } from './applyEdit';
import type { SavedSearchQueries } from './slice';
import type { SavedSearch } from './types';

const hasPrice = ({ selectedFilters }: SavedSearch) =>
  selectedFilters?.some(({ meta }) => meta.parentKeyVal.key === 'price');

/** Earlier versions kept all price ranges of a list under one key. Lists look for themselves under the new one. */
export const renewKeys = (queries: SavedSearchQueries): SavedSearchQueries =>
  Object.fromEntries(
    Object.entries(queries).map(([storedKey, search]) => {
      const key = hasPrice(search) ? getUpdatedSavedSearchKey(search) : storedKey;
      return [key, { ...search, key }];
    }),
  );
