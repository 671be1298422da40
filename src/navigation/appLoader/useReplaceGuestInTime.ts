import { useEffect } from 'react';

import { doReplaceGuest } from '@/session/operations/doReplaceGuest';
import { getIsGuestRunningOut } from '@/session/profile/selectors';
import { getStoreState } from '@/store/getStore';
import { useStoreDispatch } from '@/store/hooks';

const CHECK_INTERVAL = 60000;

/** A guest that runs out closes the shop, with all that is open in it. So the next one comes a little earlier. */
export function useReplaceGuestInTime() {
  const dispatch = useStoreDispatch();

  useEffect(() => {
    const replace = () => {
      // The next check tries again.
      if (getIsGuestRunningOut(getStoreState().user)) dispatch(doReplaceGuest()).catch(() => undefined);
    };
    const timer = setInterval(replace, CHECK_INTERVAL);
    return () => clearInterval(timer);
  }, [dispatch]);
}
