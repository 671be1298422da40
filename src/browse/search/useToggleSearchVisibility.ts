import { useCallback } from 'react';

import { useStoreDispatch } from '@/store/hooks';

/** Shows or hides the search. Without a value the closed one opens. */
export function useToggleSearchVisibility() {
  const dispatch = useStoreDispatch();
  return useCallback(
    (visibility?: boolean) =>
      void dispatch({ type: 'SEARCH/TOGGLE_SEARCH_MODAL_VISIBILITY', payload: { visibility } }),
    [dispatch],
  );
}
