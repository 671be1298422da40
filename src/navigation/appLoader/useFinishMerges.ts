import { useEffect } from 'react';

import { doRefetchBagAndWishlist } from '@/bag/operations';
import { network } from '@/platform/network';
import { getStoreState } from '@/store/getStore';
import { useStoreDispatch } from '@/store/hooks';

/** A lost network may have kept a guest's bag or wishlist from the account. They come as soon as it is back. */
export function useFinishMerges() {
  const dispatch = useStoreDispatch();
  useEffect(
    () =>
      network.onChange(isReachable => {
        if (!isReachable || getStoreState().bag.merges.length === 0) return;
        dispatch(doRefetchBagAndWishlist()).catch(() => undefined);
      }),
    [dispatch],
  );
}
