import { useCallback, useEffect } from 'react';

import { doRefetchBagAndWishlist } from '@/bag/operations';
import { doRefreshCategories } from '@/catalog/categories/operations';
import { useIsUserInitialized } from '@/session/hooks';
import { doPostGuestUser } from '@/session/operations/guest';
import { shouldInitGuestUser } from '@/session/slices/profile';
import type { Operation } from '@/store/actions';
import { useStoreDispatch } from '@/store/hooks';

const doInitializeAppData = (): Operation => async (dispatch, getState) => {
  if (shouldInitGuestUser(getState().user)) return dispatch(doPostGuestUser());
  await Promise.all([dispatch(doRefreshCategories()), dispatch(doRefetchBagAndWishlist())]);
};

/**
 * Gets the app a user, and then what every screen needs, also when another browser tab has brought the user. Returns a
 * function that tries again what has failed.
 */
export function useInitializeAppData(): () => Promise<void> {
  const dispatch = useStoreDispatch();
  const isUserInitialized = useIsUserInitialized();
  const initialize = useCallback(() => dispatch(doInitializeAppData()), [dispatch]);

  useEffect(() => {
    // The error is shown through the profile slice.
    initialize().catch(() => undefined);
  }, [initialize, isUserInitialized]);

  return initialize;
}
