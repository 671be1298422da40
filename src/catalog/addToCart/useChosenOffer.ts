import { useMemo } from 'react';

import { useIsBagItemByProductIdLoading, useIsBagLoading, useIsBagProductLoading } from '@/bag/hooks';

import { getProductCategories, getProductId } from '../model/identity';
import { getSizeIdFromWishlistItem } from '../model/sizes';
import { isWishlistItem } from '../model/types';
import type { ProductDetails, WishlistLine } from '../model/types';
import { useMostApplicableVariantConsideringBag } from '../offers/hooks';
import { useProduct } from '../products/hooks';
import { useSizeDescriptionWithLocaleContext, useSizeScale } from '../sizes/hooks';

/**
 * The size that the button would add, and the offer for it: the size chosen on the product page, or that of a wishlist
 * line.
 */
export function useChosenOffer(product: ProductDetails | WishlistLine, selectedSizeId?: string) {
  const productId = getProductId(product);
  const stored = useProduct(productId);
  const sizes = product.sizes ?? stored.product?.sizes;
  const sizeId = selectedSizeId ?? (isWishlistItem(product) ? getSizeIdFromWishlistItem(product) : undefined);
  const chosenSize = useMemo(
    () => (sizeId === undefined ? undefined : sizes?.find(size => size.sizeId === sizeId)),
    [sizes, sizeId],
  );

  const labelled = chosenSize ?? sizes?.[0];
  const { sizeScaleData } = useSizeScale(productId, getProductCategories(product));
  const sizeLabel = useSizeDescriptionWithLocaleContext({
    productId,
    sizeScaleAbbreviation: labelled?.scaleAbbreviation ?? '',
    sizeDescription: labelled?.sizeDescription ?? '',
    sizeId: labelled?.sizeId,
    sizeScaleData,
  });
  const choice = useMostApplicableVariantConsideringBag(productId, chosenSize);
  const isBeingAdded = useIsBagItemByProductIdLoading(productId);
  const isBagLoading = useIsBagLoading();
  const isBagBusy = useIsBagProductLoading(productId) || isBagLoading;
  return {
    productId,
    chosenSize,
    /** Only they tell whether the size of a wishlist line can be had. */
    areDetailsMissing: !!sizeId && !sizes,
    choice,
    sizeLabel,
    isProductLoading: stored.isLoading,
    isBeingAdded,
    isBagBusy,
  };
}
