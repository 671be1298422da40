import { useEffect } from 'react';

import { turns } from '@/platform/turns';
import { OPEN_CHECKOUT } from '@/session/operations/guest';
import { keepGuest } from '@/session/slices/profile';

/** While a checkout is open, its guest isn't replaced: the order couldn't be paid any more. */
export function useKeepGuest(): void {
  useEffect(() => {
    keepGuest(true);
    return turns.startUse(OPEN_CHECKOUT);
  }, []);
}
