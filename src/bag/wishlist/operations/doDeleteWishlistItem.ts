import { logEventWithParams } from '@/analytics/events';
import { getWishlistId } from '@/session/slices/profile';
import type { Operation } from '@/store/actions';

import {
  doDeleteWishlistItemFailure,
  doDeleteWishlistItemRequest,
  doDeleteWishlistItemSuccess,
} from '../actions';
import { platformWishlist } from '../platformWishlist';
import { deleteWishlistItem } from '../requests';
import { getIsWishlistItemLoading } from '../selectors';

type Removal = { productId: number; itemId: string; screenContext: string };

/** Takes a product out of the wishlist. A failure is told by the slice. */
export const doDeleteWishlistItem =
  ({ productId, itemId, screenContext }: Removal): Operation =>
  async (dispatch, getState) => {
    const { user } = getState();
    getWishlistId(user);
    if (getIsWishlistItemLoading(user, productId)) return;

    logEventWithParams('wishlistTap', { addOrDelete: 'delete', productId: String(productId), screenContext });
    dispatch(doDeleteWishlistItemRequest(productId));
    try {
      const data = await platformWishlist.change(getState, {
        send: wishlistId => deleteWishlistItem({ wishlistId, itemId }),
        isDone: ({ items }) => !items.some(({ id }) => id === itemId),
      });
      dispatch(doDeleteWishlistItemSuccess(productId, data));
    } catch (error) {
      dispatch(doDeleteWishlistItemFailure(productId, error));
    }
  };
