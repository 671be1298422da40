import { useEffect } from 'react';

import { holdGuest } from '@/session/operations/guest';

/** While a checkout is open, its guest isn't replaced: the order couldn't be paid any more. */
export const useKeepGuest = () => useEffect(holdGuest, []);
