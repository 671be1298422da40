import { useIsFocused } from '@react-navigation/native';
import { useCallback, useMemo, useRef, useState } from 'react';
import type { ReactNode } from 'react';

import type { WishlistLine } from '@/catalog/model/types';
import { useFetchProductById, useProduct } from '@/catalog/products/hooks';
import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { useFnAfterValueBecomesTruthy } from '@/hooks/valueChanges';
import { wishlistTexts } from '@/localization/texts/wishlistTexts';
import { useStoreSelector } from '@/store/hooks';

import { useFetchBagDetails } from '../hooks';
import { getWishlistItemFromProductId } from '../wishlist/slice';
import { WishlistSizePopUp } from './WishlistSizePopUp';

type ProductId = number | undefined;

/** Opens a size pop-up when the chosen product's details have come, and closes it when the screen is left. */
function useToggleWishlistSizeSelector(productId: ProductId, setVisible: (isVisible: boolean) => void) {
  const isFocused = useIsFocused();
  const { isLoading } = useProduct(productId);
  useFnAfterValueBecomesTruthy(!isFocused, () => setVisible(false));
  useFnAfterValueBecomesTruthy(!isLoading, () => {
    if (isFocused) setVisible(true);
  });
}

/** A wishlist line with the sizes that the product store has of its product. */
function useSelectedWishlistProductWithSizes(productId: ProductId) {
  const item = useStoreSelector(({ user }) => getWishlistItemFromProductId(user, productId));
  const { product, isLoading } = useProduct(productId);
  const sizes = product?.sizes ?? null;
  const selectedProductWithSizes = useMemo(() => item && { ...item, sizes }, [item, sizes]);
  return { isProductFromStoreLoading: isLoading, selectedProductWithSizes };
}

export const describeMissingSizes = (line: Pick<WishlistLine, 'productName'>) =>
  `${wishlistTexts.errorFetchingSizes} ${line.productName}`;

/** For a screen with favourites: asks for the size of one of them, with what is in stock by now. */
export function useWishlistSizeChoice(setFlashBannerProps: SetFlashBannerProps) {
  const [productId, setProductId] = useState<number>();
  const [isVisible, setIsVisible] = useState(false);
  const { selectedProductWithSizes: item } = useSelectedWishlistProductWithSizes(productId);
  /** Others may fetch the details of the same product. */
  const isAwaited = useRef(false);
  const fetchProduct = useFetchProductById();
  const { refetchBagDetailsSync } = useFetchBagDetails();

  useToggleWishlistSizeSelector(productId, canOpen => {
    const shouldOpen = canOpen && isAwaited.current;
    isAwaited.current = false;
    const hasSizes = !!item?.sizes;
    setIsVisible(shouldOpen && hasSizes);
    if (shouldOpen && item && !hasSizes) {
      setFlashBannerProps({ visible: true, text: describeMissingSizes(item) });
    }
  });

  const chooseSizeOf = useCallback(
    (line: WishlistLine) => {
      isAwaited.current = true;
      setProductId(line.productId);
      fetchProduct(line.productId);
      // The bag is needed too, because units in it can't be added again.
      refetchBagDetailsSync();
    },
    [fetchProduct, refetchBagDetailsSync],
  );
  const sizePopUp: ReactNode = item && (
    <WishlistSizePopUp
      isVisible={isVisible}
      selectedProductWithSizes={item}
      toggleVisibility={setIsVisible}
    />
  );
  return { chooseSizeOf, sizePopUp };
}
