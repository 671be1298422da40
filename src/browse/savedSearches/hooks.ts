import { useCallback } from 'react';

import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { doShowSaveSearchConfirmation } from './actions';
import type { SavedSearchesState } from './reducer';
import {
  getDoesUserHaveASavedSearch,
  getIsEditingSavedSearch,
  getNumOfSavedSearches,
  getSavedSearches,
  isAmongSavedSearches,
  isBannerVisible,
} from './selectors';

const useSlice = <Value>(select: (savedSearches: SavedSearchesState) => Value) =>
  useStoreSelector(({ savedSearches }) => select(savedSearches));

export const useSavedSearches = () => useSlice(getSavedSearches);
export const useNumberOfSavedSearches = () => useSlice(getNumOfSavedSearches);
export const useDoesUserHaveASavedSearch = () => useSlice(getDoesUserHaveASavedSearch);
export const useIsEditingSavedSearch = () => useSlice(getIsEditingSavedSearch);
export const useIsAmongSavedSearches = (key: string) => useSlice(slice => isAmongSavedSearches(slice, key));
export const useSaveSearchBannerVisibility = () => useSlice(isBannerVisible);

export function useSetSaveConfirmationBannerVisibility() {
  const dispatch = useStoreDispatch();
  return useCallback(
    (isVisible: boolean) => void dispatch(doShowSaveSearchConfirmation(isVisible)),
    [dispatch],
  );
}
