import { useEffect } from 'react';

import { logEvent } from '@/analytics/events';
import { firebaseAnalytics } from '@/analytics/firebaseAnalytics';
import { safelyLogFirebase } from '@/analytics/safelyLogFirebase';
import { deFetchWishlistData } from '@/bag/wishlist/operations';
import { useAppJustCameIntoFocus } from '@/hooks/appFocus';
import { doPostGuestUser } from '@/session/operations/guest';
import type { Operation } from '@/store/actions';
import { useStoreDispatch } from '@/store/hooks';

/** While the app was away the guest may have run out, and the wishlist may have changed elsewhere. */
const doRefreshAfterReturn = (): Operation => async dispatch => {
  await dispatch(doPostGuestUser());
  await dispatch(deFetchWishlistData());
};

export function useAppStateForEffects() {
  const dispatch = useStoreDispatch();
  const hasReturned = useAppJustCameIntoFocus();

  useEffect(() => {
    if (!hasReturned) return;
    logEvent('appFocused');
    void safelyLogFirebase(firebaseAnalytics.logAppOpen, 'logAppOpen');
    // The next return tries again.
    dispatch(doRefreshAfterReturn()).catch(() => undefined);
  }, [dispatch, hasReturned]);
}
