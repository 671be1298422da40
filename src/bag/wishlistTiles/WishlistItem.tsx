import { memo, useMemo } from 'react';

import type { WishlistLine } from '@/catalog/model/types';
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
  const sizes = useProduct(item.productId).product?.sizes;
  const product = useMemo(() => (sizes ? { ...item, sizes } : item), [item, sizes]);
  return <ProductTile {...tileProps} product={product} testID={productTile.withIndex(index)} />;
});
