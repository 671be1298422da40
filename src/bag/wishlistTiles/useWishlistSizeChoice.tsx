import { useIsFocused } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import type { ReactNode } from 'react';

import type { WishlistLine } from '@/catalog/model/types';
import { useProduct } from '@/catalog/products/hooks';
import { doGetProductDetails } from '@/catalog/products/operations';
import { getProductById } from '@/catalog/products/slice';
import type { SetFlashBannerProps } from '@/components/molecules/overlays/FlashBanner';
import { useFnAfterValueBecomesTruthy } from '@/hooks/valueChanges';
import { wishlistTexts } from '@/localization/texts/wishlistTexts';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { getStoreState } from '@/store/getStore';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { doRefetchBagAndWishlist } from '../operations';
import { getWishlistItemFromProductId } from '../wishlist/slice';
import { WishlistSizePopUp } from './WishlistSizePopUp';

export const describeMissingSizes = (line: Pick<WishlistLine, 'productName'>) =>
  `${wishlistTexts.errorFetchingSizes} ${line.productName}`;

/** For a screen with favourites: asks for the size of one of them, with what is in stock by now. */
export function useWishlistSizeChoice(setFlashBannerProps: SetFlashBannerProps) {
  const [productId, setProductId] = useState<number>();
  const [isVisible, setIsVisible] = useState(false);
  const line = useStoreSelector(({ user }) => getWishlistItemFromProductId(user, productId));
  const sizes = useProduct(productId).product?.sizes ?? null;
  const lineWithSizes = useMemo(() => line && { ...line, sizes }, [line, sizes]);
  const dispatch = useStoreDispatch();
  const navigation = useRootNavigation();
  useFnAfterValueBecomesTruthy(!useIsFocused(), () => setIsVisible(false));

  const chooseSizeOf = useCallback(
    async (chosen: WishlistLine) => {
      setIsVisible(false);
      setProductId(chosen.productId);
      // Units in the bag can't be added again, and the tile must not tell another price than the sizes.
      dispatch(doRefetchBagAndWishlist()).catch(() => undefined);
      await dispatch(doGetProductDetails({ productId: chosen.productId, forceFetch: true }));
      if (!navigation.isFocused()) return;
      if (getProductById(getStoreState().products, chosen.productId)) setIsVisible(true);
      else setFlashBannerProps({ visible: true, text: describeMissingSizes(chosen) });
    },
    [dispatch, navigation, setFlashBannerProps],
  );
  const sizePopUp: ReactNode = lineWithSizes && (
    <WishlistSizePopUp
      isVisible={isVisible}
      selectedProductWithSizes={lineWithSizes}
      toggleVisibility={setIsVisible}
    />
  );
  return { chooseSizeOf, sizePopUp };
}
