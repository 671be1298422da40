import { useCallback, useMemo } from 'react';

import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import {
  doToggleSearchModalVisibility,
  getDidYouMean,
  getIsSearchModalVisible,
  getSearchSuggestions,
} from './slice';

export const useSearchModalVisibility = () =>
  useStoreSelector(({ search }) => getIsSearchModalVisible(search));

/** Shows or hides the search. Without a value the closed one opens. */
export function useToggleSearchVisibility() {
  const dispatch = useStoreDispatch();
  return useCallback(
    (visibility?: boolean) => void dispatch(doToggleSearchModalVisibility(visibility)),
    [dispatch],
  );
}

export function useSearchModal() {
  const isVisible = useSearchModalVisibility();
  const toggleVisibility = useToggleSearchVisibility();
  return useMemo(() => ({ isVisible, toggleVisibility }), [isVisible, toggleVisibility]);
}

export const useSearchSuggestions = () => useStoreSelector(({ search }) => getSearchSuggestions(search));
export const useSearchDidYouMean = () => useStoreSelector(({ search }) => getDidYouMean(search));
