import { useCallback, useRef, useState } from 'react';
import type { ReactNode } from 'react';

import type { WishlistLine } from '@/catalog/model/types';
import { useFetchProductById } from '@/catalog/products/hooks';
import type { SetFlashBannerProps } from '@/catalog/types';
import { wishlistTexts } from '@/localization/texts/wishlistTexts';

import { useFetchBagDetails } from '../bag/hooks';
import { useSelectedWishlistProductWithSizes, useToggleWishlistSizeSelector } from '../wishlist/sizeChoice';
import { WishlistSizePopUp } from './WishlistSizePopUp';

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
      // What the bag holds can't be bought once more.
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
