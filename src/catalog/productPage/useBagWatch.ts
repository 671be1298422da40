import { useEffectEvent, useLayoutEffect, useRef } from 'react';

import { useBagDetailsForProduct } from '@/bag/hooks';

type Handlers = { onMoreItems: () => void; onError: () => void };

/** Tells when the bag has come to hold more, whoever put it there, and when a request for it has failed. */
export function useBagWatch(productId: number, { onMoreItems, onError }: Handlers) {
  const bag = useBagDetailsForProduct(productId);
  const last = useRef(bag);

  const compare = useEffectEvent((previous: typeof bag) => {
    if (bag.numItems > previous.numItems) onMoreItems();
    else if (bag.error && !previous.error) onError();
  });
  useLayoutEffect(() => {
    const previous = last.current;
    last.current = bag;
    compare(previous);
  }, [bag]);
}
