import { getSizeIdFromWishlistItem } from '@/catalog/model/sizes';
import { getWishlistId } from '@/session/slices/profile';
import type { Operation } from '@/store/actions';

import {
  doPatchWishlistItemFailure,
  doPatchWishlistItemRequest,
  doPatchWishlistItemSuccess,
} from '../actions';
import { platformWishlist } from '../platformWishlist';
import { patchWishlistItem } from '../requests';
import { getIsWishlistItemLoading } from '../selectors';
import type { WishlistItemPatch } from '../types';

/** Changes the size of a product in the wishlist. */
export const doPatchWishlistItem =
  (item: WishlistItemPatch): Operation =>
  async (dispatch, getState) => {
    const { user } = getState();
    getWishlistId(user);
    const { productId, itemId, size } = item;
    if (getIsWishlistItemLoading(user, productId)) return;

    dispatch(doPatchWishlistItemRequest(productId));
    try {
      const data = await platformWishlist.change(getState, {
        send: wishlistId => patchWishlistItem({ wishlistId, item }),
        isDone: ({ items }) =>
          getSizeIdFromWishlistItem(items.find(({ id }) => id === itemId)) === String(size),
      });
      dispatch(doPatchWishlistItemSuccess(productId, data));
    } catch (error) {
      dispatch(doPatchWishlistItemFailure(productId, error));
    }
  };
