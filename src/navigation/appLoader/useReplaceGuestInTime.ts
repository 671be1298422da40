import { useEffect } from 'react';

import { doReplaceGuest } from '@/session/operations/guest';
import { getIsGuestRunningOut } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

const CHECK_INTERVAL = 60000;

/**
 * A guest that runs out closes the shop, with all that is open in it. So the next one comes a little earlier. Only
 * the tab that is looked at sees to it: several at once would each take the bag to a guest of their own.
 */
export function useReplaceGuestInTime() {
  const dispatch = useStoreDispatch();
  const isInForeground = useStoreSelector(({ appState }) => appState === 'foreground');

  useEffect(() => {
    if (!isInForeground) return undefined;
    const replace = () => {
      // The next check tries again.
      if (getIsGuestRunningOut(getStoreState().user)) dispatch(doReplaceGuest()).catch(() => undefined);
    };
    replace();
    const timer = setInterval(replace, CHECK_INTERVAL);
    return () => clearInterval(timer);
  }, [dispatch, isInForeground]);
}
