import { createSelector } from 'reselect';

import type { SavedSearchesState } from './reducer';

/** All below take the `savedSearches` slice. */
export const getSavedSearches = (savedSearches: SavedSearchesState) => savedSearches.queries;
export const getNumOfSavedSearches = createSelector(
  [getSavedSearches],
  queries => Object.keys(queries).length,
);
export const getDoesUserHaveASavedSearch = (savedSearches: SavedSearchesState) =>
  getNumOfSavedSearches(savedSearches) > 0;
export const getIsEditingSavedSearch = (savedSearches: SavedSearchesState) => savedSearches.isEditing;
export const isAmongSavedSearches = (savedSearches: SavedSearchesState, key: string) =>
  Object.hasOwn(savedSearches.queries, key);
export const isBannerVisible = (savedSearches: SavedSearchesState) =>
  savedSearches.isConfirmationBannerVisible;
