import { logEventWithParams } from '@/analytics/events';
import { doMakeDYAPICall } from '@/analytics/personalisation/operations';
import { getProductId } from '@/catalog/model/identity';
import type { Product } from '@/catalog/model/types';
import { getWishlistId } from '@/session/slices/profile';
import type { Operation } from '@/store/actions';

import { doPostWishlistItemFailure, doPostWishlistItemRequest, doPostWishlistItemSuccess } from '../actions';
import { logAddToWishlist } from '../logAddToWishlist';
import { platformWishlist } from '../platformWishlist';
import { postWishlistItem } from '../requests';
import { getIsWishlistItemLoading } from '../selectors';
import type { NewWishlistItem } from '../types';

export type WishlistAddition = NewWishlistItem & {
  /** What the shopper acted on. */
  product: Product;
  /** Where, for analytics. */
  screenContext: string;
};

/** Answers whether the wishlist has taken the product. A failure is told by the slice. */
export const doPostWishlistItem =
  ({ product, screenContext, ...item }: WishlistAddition): Operation<boolean> =>
  async (dispatch, getState) => {
    const { user } = getState();
    getWishlistId(user);
    const productId = getProductId(product);
    logEventWithParams('wishlistTap', { addOrDelete: 'add', productId: String(productId), screenContext });
    if (getIsWishlistItemLoading(user, item.productId)) {
      const error = new Error(`Item with ${productId} is already loading in Wishlist`);
      dispatch(doPostWishlistItemFailure(productId, error));
      return false;
    }

    dispatch(doPostWishlistItemRequest(productId));
    try {
      const data = await platformWishlist.change(getState, {
        send: wishlistId => postWishlistItem({ wishlistId, item }),
        isDone: ({ items }) => items.some(line => line.productId === productId),
      });
      void logAddToWishlist(product);
      const properties = { dyType: 'add-to-wishlist-v1', productId: String(productId) } as const;
      dispatch(doMakeDYAPICall({ events: [{ name: 'Add to Wishlist', properties }] }, 'events')).catch(
        () => undefined,
      );
      dispatch(doPostWishlistItemSuccess(productId, data));
      return true;
    } catch (error) {
      dispatch(doPostWishlistItemFailure(productId, error));
      return false;
    }
  };
