import { useState } from 'react';

import { useIsBagLoading } from '@/bag/hooks';

import type { ProductDetails } from '../../model/types';

/**
 * The size that the shopper has chosen, until a request for the bag that began after the choice has ended: then it
 * is in the bag, or the next try begins afresh. A request that was running already takes no choice away, nor does one
 * that ends while the sizes are open, as after a look at the size guide.
 */
export function useChosenSize({ sizes }: ProductDetails, areSizesOpen: boolean) {
  const isBagLoading = useIsBagLoading();
  const [wasBagLoading, setWasBagLoading] = useState(isBagLoading);
  const [choice, setChoice] = useState<{ sizeId: string; isDuringRequest: boolean }>();

  if (isBagLoading !== wasBagLoading) {
    setWasBagLoading(isBagLoading);
    if (!isBagLoading) {
      const isKept = choice && (choice.isDuringRequest || areSizesOpen);
      setChoice(isKept ? { ...choice, isDuringRequest: false } : undefined);
    }
  }
  return {
    sizeId: choice?.sizeId,
    size: choice && sizes.find(({ sizeId }) => sizeId === choice.sizeId),
    setSizeId: (sizeId: string) => setChoice({ sizeId, isDuringRequest: isBagLoading }),
  };
}
