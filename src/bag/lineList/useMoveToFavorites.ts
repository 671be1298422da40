import { useEditableProductListScreenContext } from '@/catalog/contexts';
import type { BagLine } from '@/catalog/model/types';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { errorTexts } from '@/localization/texts/errorTexts';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { useStoreDispatch } from '@/store/hooks';

import {
  useNumberOfItemsInWishlist,
  useWishlistFailureAlert,
  useWishlistItemDetails,
} from '../wishlist/hooks';
import { doMoveItemFromCartToWishlist } from '../operations';
import { MAX_NUM_WISHLIST_ITEMS } from '../wishlist/usePostOrDeleteWishlistItem';
import { trackLine } from './trackLine';

/** Moves a piece from the bag to the wishlist, or shows the wishlist that has its product already. */
export function useMoveToFavorites(line: BagLine) {
  const dispatch = useStoreDispatch();
  const navigation = useRootNavigation();
  const host = useEditableProductListScreenContext();
  const setAlertProps = useSetAlertProps();
  const count = useNumberOfItemsInWishlist();
  const { isInWishlist, isLoading } = useWishlistItemDetails(line.productId);
  useWishlistFailureAlert(line.productId);

  const press = () => {
    if (isInWishlist) {
      navigation.navigate('FavoritesScreen', { shouldFocusWishlist: true });
    } else if (count >= MAX_NUM_WISHLIST_ITEMS) {
      setAlertProps(errorTexts.wishlistMaxReached);
    } else {
      dispatch(doMoveItemFromCartToWishlist(line)).catch(() => undefined);
      trackLine('PRODUCT_ADDED_TO_WISHLIST', line, host);
    }
  };
  return { isInWishlist, isLoading, press };
}
