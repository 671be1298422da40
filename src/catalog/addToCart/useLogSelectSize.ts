import { useEffect, useRef } from 'react';

import { logEventWithParams } from '@/analytics/events';
import { stringifyObjectValues } from '@/utils/stringifyObjectValues';

import type { ProductSize, SizeVariant } from '../model/types';

type Chosen = { productId: number; size?: ProductSize; offer?: SizeVariant; label: string };

/** Logs a change of mind: from one size to another that can be bought. */
export function useLogSelectSize({ productId, size, offer, label }: Chosen) {
  const last = useRef(size);

  useEffect(() => {
    const previous = last.current;
    last.current = size;
    if (!previous || !size || previous === size || !offer) return;
    const values = stringifyObjectValues({
      number: productId,
      price: offer.formattedPrice,
      strikethrough_Price: offer.formattedPriceWithoutDiscount,
      size: label,
      in_stock: offer.quantity > 0,
    });
    logEventWithParams('selectSize', values);
  }, [productId, size, offer, label]);
}
