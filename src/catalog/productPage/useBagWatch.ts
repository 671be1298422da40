import { useEffectEvent, useLayoutEffect, useRef } from 'react';

import { useBagDetailsForProduct } from '@/bag/hooks';
import { useStoreSelector } from '@/store/hooks';

type Handlers = { onMoreItems: () => void; onError: () => void };

/** Calls back when a unit has been added to the bag, from anywhere in the app, and when adding has failed. */
export function useBagWatch(productId: number, { onMoreItems, onError }: Handlers) {
  const bag = useBagDetailsForProduct(productId);
  const bagId = useStoreSelector(state => state.bag.data?.id);
  const last = useRef({ bag, bagId });
  /** Stays true if the guest is replaced during the request, because the product then goes into the new guest's bag. */
  const isAdding = useRef(false);

  const compare = useEffectEvent((previous: typeof last.current) => {
    const isSameBag = bagId === previous.bagId;
    const hasMore = bag.numItems > previous.bag.numItems;
    const hasFailed = Boolean(bag.error && !previous.bag.error);
    // Another shopper's bag may hold more, and nothing was added.
    if (hasMore && (isSameBag || isAdding.current)) onMoreItems();
    else if (hasFailed) onError();

    if (bag.isItemByProductIdLoading) isAdding.current = true;
    else if (isSameBag || hasMore || hasFailed) isAdding.current = false;
  });
  useLayoutEffect(() => {
    const previous = last.current;
    last.current = { bag, bagId };
    compare(previous);
  }, [bag, bagId]);
}
