import { getValueOfBagItemAttribute } from '@/catalog/model/sizes';
import type { BagLine } from '@/catalog/model/types';
import type { Operation } from '@/store/actions';

import { doPostWishlistItem } from '../../wishlist/operations/doPostWishlistItem';
import { getIsWishlistItemLoading } from '../../wishlist/selectors';
import { doDeleteBagItem } from './doDeleteBagItem';

/** Takes a unit out of the bag only when the wishlist has taken its product. */
export const doMoveItemFromCartToWishlist =
  (item: BagLine): Operation =>
  async (dispatch, getState) => {
    const { productId, merchantId, quantity = 1 } = item;
    if (getIsWishlistItemLoading(getState().user, productId)) return;

    const isInWishlist = await dispatch(
      doPostWishlistItem({
        product: item,
        screenContext: 'CartEditableProductRow',
        productId,
        merchantId,
        quantity,
        size: Number(getValueOfBagItemAttribute(item, 'Size')),
        scale: Number(getValueOfBagItemAttribute(item, 'Scale')),
      }),
    );
    if (isInWishlist) await dispatch(doDeleteBagItem(item));
  };
