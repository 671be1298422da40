import { useCallback, useEffect } from 'react';

import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import {
  doShowSaveSearchConfirmation,
  getDoesUserHaveASavedSearch,
  getIsEditingSavedSearch,
  getNumOfSavedSearches,
  getSavedSearches,
  isAmongSavedSearches,
  isBannerVisible,
} from './slice';
import type { SavedSearchesState } from './slice';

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

/** The message that a search was saved goes with the screen that it was saved on. */
export function useHideSaveBanner() {
  const setIsVisible = useSetSaveConfirmationBannerVisibility();
  useEffect(() => () => setIsVisible(false), [setIsVisible]);
}
