import { useIsFocused } from '@react-navigation/native';
import { useMemo } from 'react';

import { useProduct } from '@/catalog/products/hooks';
import { useFnAfterValueBecomesTruthy } from '@/hooks/useFnAfterValueBecomesTruthy';
import { useStoreSelector } from '@/store/hooks';

import { getWishlistItemFromProductId } from './selectors';

type ProductId = number | undefined;

/** Opens a size pop-up when the chosen product's details have come, and closes it when the screen is left. */
export function useToggleWishlistSizeSelector(
  productId: ProductId,
  setVisible: (isVisible: boolean) => void,
) {
  const isFocused = useIsFocused();
  const { isLoading } = useProduct(productId);
  useFnAfterValueBecomesTruthy(!isFocused, () => setVisible(false));
  useFnAfterValueBecomesTruthy(!isLoading, () => {
    if (isFocused) setVisible(true);
  });
}

/** A wishlist line with the sizes that the product store has of its product. */
export function useSelectedWishlistProductWithSizes(productId: ProductId) {
  const item = useStoreSelector(({ user }) => getWishlistItemFromProductId(user, productId));
  const { product, isLoading } = useProduct(productId);
  const sizes = product?.sizes ?? null;
  const selectedProductWithSizes = useMemo(() => item && { ...item, sizes }, [item, sizes]);
  return { isProductFromStoreLoading: isLoading, selectedProductWithSizes };
}
