import { useMemo } from 'react';

import { useBagItems } from '@/bag/hooks';
import { useCMSSiteFeatures } from '@/ovcConfig/siteFeatures';

import type { ProductDetails, ProductSize } from '../model/types';
import { getLowestProductPrice } from './lowestPrice';
import { getMostApplicableVariantConsideringBag } from './variantChoice';

/** The offer that an add to the bag will buy of a size. */
export function useMostApplicableVariantConsideringBag(productId: number, selection?: ProductSize) {
  const bagItems = useBagItems();
  return useMemo(
    () => getMostApplicableVariantConsideringBag({ productId, bagItems, selection }),
    [productId, bagItems, selection],
  );
}

export function useLowestProductPrice(product?: ProductDetails) {
  const { hasSilentSale } = useCMSSiteFeatures();
  return useMemo(() => getLowestProductPrice(product, hasSilentSale), [product, hasSilentSale]);
}
