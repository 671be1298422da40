import { useEffectEvent, useLayoutEffect, useRef } from 'react';

import { useBagDetailsForProduct } from '@/bag/hooks';
import { useStoreSelector } from '@/store/hooks';

type Handlers = { onMoreItems: () => void; onError: () => void };

/** Tells when something has been put into the bag, whoever did, and when a request for it has failed. */
export function useBagWatch(productId: number, { onMoreItems, onError }: Handlers) {
  const bag = useBagDetailsForProduct(productId);
  const bagId = useStoreSelector(state => state.bag.data?.id);
  const last = useRef({ bag, bagId });

  const compare = useEffectEvent((previous: typeof last.current) => {
    // Another shopper's bag may hold more, and nothing was added.
    const isSameBag = bagId === previous.bagId || previous.bag.isItemByProductIdLoading;
    if (isSameBag && bag.numItems > previous.bag.numItems) onMoreItems();
    else if (bag.error && !previous.bag.error) onError();
  });
  useLayoutEffect(() => {
    const previous = last.current;
    last.current = { bag, bagId };
    compare(previous);
  }, [bag, bagId]);
}
