import { getUpdatedSavedSearchKey } from './applyEdit';
import type { SavedSearchQueries } from './slice';
import type { SavedSearch } from './types';

const hasPrice = ({ selectedFilters }: SavedSearch) =>
  selectedFilters?.some(({ meta }) => meta.parentKeyVal.key === 'price');

/** Updates the keys of stored searches: earlier versions used the same key for all price ranges of a list. */
export const renewKeys = (queries: SavedSearchQueries): SavedSearchQueries =>
  Object.fromEntries(
    Object.entries(queries).map(([storedKey, search]) => {
      const key = hasPrice(search) ? getUpdatedSavedSearchKey(search) : storedKey;
      return [key, { ...search, key }];
    }),
  );
