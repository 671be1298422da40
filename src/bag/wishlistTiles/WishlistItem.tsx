import { useFocusEffect } from '@react-navigation/native';
import { memo, useCallback, useMemo } from 'react';

import { getSizeIdFromWishlistItem } from '@/catalog/model/sizes';
import type { WishlistLine } from '@/catalog/model/types';
import { getMostApplicableVariantConsideringBag } from '@/catalog/offers/variantChoice';
import { useFetchProductById, useProduct } from '@/catalog/products/hooks';
import { getProductById } from '@/catalog/products/slice';
import { ProductTile } from '@/catalog/tile/ProductTile';
import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { productTile } from '@/elementIds';
import { getStoreState } from '@/store/getStore';

type Props = {
  item: WishlistLine;
  index: number;
  setFlashBannerProps: SetFlashBannerProps;
  onSelectSizePress: (item: WishlistLine) => void;
};

/** The tile of a favourite. `ProductTileContext` decides what it offers. */
export const WishlistItem = memo(function WishlistItem({ item, index, ...tileProps }: Props) {
  const sizes = useProduct(item.productId).product?.sizes;
  const product = useMemo(() => (sizes ? { ...item, sizes } : item), [item, sizes]);
  useRenewDetails(item);
  return <ProductTile {...tileProps} product={product} testID={productTile.withIndex(index)} />;
});

/**
 * When the shopper looks at it again, its size may have another number, and what was sold out when its details were stored
 * may be back.
 */
function useRenewDetails(item: WishlistLine): void {
  const { productId } = item;
  const chosenId = getSizeIdFromWishlistItem(item);
  const fetchProduct = useFetchProductById();
  useFocusEffect(
    useCallback(() => {
      const stored = getProductById(getStoreState().products, productId);
      const selection = stored?.sizes.find(({ sizeId }) => sizeId === chosenId);
      if (!selection) return;
      const { hasAvailableQuantity } = getMostApplicableVariantConsideringBag({ productId, selection });
      fetchProduct(productId, !hasAvailableQuantity);
    }, [productId, chosenId, fetchProduct]),
  );
}
