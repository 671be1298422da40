import { memo, useMemo } from 'react';

import { getSizeIdFromWishlistItem } from '@/catalog/model/sizes';
import type { WishlistLine } from '@/catalog/model/types';
import { useMostApplicableVariantConsideringBag } from '@/catalog/offers/hooks';
import { useProduct } from '@/catalog/products/hooks';
import { ProductTile } from '@/catalog/tile/ProductTile';
import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { productTile } from '@/elementIds';

type Props = {
  item: WishlistLine;
  index: number;
  setFlashBannerProps: SetFlashBannerProps;
  onSelectSizePress: (item: WishlistLine) => void;
};

/** The tile of a favourite. `ProductTileContext` decides what it offers. */
export const WishlistItem = memo(function WishlistItem({ item, index, ...tileProps }: Props) {
  return <ProductTile {...tileProps} product={useOfferedItem(item)} testID={productTile.withIndex(index)} />;
});

/**
 * With the sizes of its product, and the price of the piece that its button adds: the bag may hold all of a cheaper
 * merchant's. The stored details are out of date if they don't know the price that the wishlist tells.
 */
function useOfferedItem(item: WishlistLine): WishlistLine {
  const { productId, price } = item;
  const sizes = useProduct(productId).product?.sizes;
  const chosenId = getSizeIdFromWishlistItem(item);
  const size = sizes?.find(({ sizeId }) => sizeId === chosenId);
  const { variant } = useMostApplicableVariantConsideringBag(productId, size);

  return useMemo(() => {
    if (!sizes) return item;
    const isUpToDate = size?.variants.some(({ priceInclTaxes }) => priceInclTaxes === price?.priceInclTaxes);
    if (!price || !variant || !isUpToDate) return { ...item, sizes };
    const { formattedPrice, formattedPriceWithoutDiscount } = variant;
    return { ...item, sizes, price: { ...price, formattedPrice, formattedPriceWithoutDiscount } };
  }, [item, price, sizes, size, variant]);
}
