import { useCallback } from 'react';

import { doSetError } from '@/store/error';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

/** The app-wide error: "" for none, "network" while offline. */
export const useError = () => useStoreSelector(state => state.error);

export function useSetError() {
  const dispatch = useStoreDispatch();
  return useCallback((text: string) => void dispatch(doSetError(text)), [dispatch]);
}
