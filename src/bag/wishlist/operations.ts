import { logEventWithParams } from '@/analytics/events';
import { firebaseAnalytics, safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { doMakeDYAPICall } from '@/analytics/personalisation/operations';
import { toFailure } from '@/api/errors/failure';
import { isGone } from '@/api/errors/failureKinds';
import { getFirebasePDPItemEventParams } from '@/catalog/analytics/itemParams';
import { getProductId } from '@/catalog/model/identity';
import { getSizeIdFromWishlistItem } from '@/catalog/model/sizes';
import type { Product } from '@/catalog/model/types';
import { getMostApplicableVariantConsideringBag } from '@/catalog/offers/variantChoice';
import { doGetProductDetails } from '@/catalog/products/operations';
import { getProductById } from '@/catalog/products/slice';
import { logBranchEvent } from '@/platform/deepLinks';
import { getWishlistId } from '@/session/slices/profile';
import type { Operation } from '@/store/actions';

import { doMergeWishlists } from '../merge';
import { deleteWishlistItem, patchWishlistItem, postWishlistItem, wishlistResource } from './requests';
import type { NewWishlistItem, WishlistItemPatch } from './requests';
import * as slice from './slice';
import { getIsWishlistItemLoading } from './slice';

/** These operations put their errors into the slice. They throw only if there is no user yet. */

/** Fetches the wishlist, and merges a previous guest's wishlist into it. */
export const deFetchWishlistData = (): Operation => async (dispatch, getState) => {
  getWishlistId(getState().user);
  dispatch(slice.doFetchWishlistRequest());
  try {
    await dispatch(doMergeWishlists());
    const data = await wishlistResource.read(getState);
    dispatch(slice.doFetchWishlistSuccess(data));
  } catch (error) {
    dispatch(slice.doFetchWishlistFailure(toFailure(error)));
  }
};

/**
 * Reads the details of favourites again that are sold out, and may be back, and of those whose price has changed. Of the
 * others, only the table of sizes is read.
 */
export const doRenewFavorites = (): Operation => async (dispatch, getState) => {
  const { user, products } = getState();
  for (const item of slice.getWishlistItems(user)) {
    const { productId, price } = item;
    const chosenId = getSizeIdFromWishlistItem(item);
    const selection = getProductById(products, productId)?.sizes.find(({ sizeId }) => sizeId === chosenId);
    if (!selection) continue;
    const { variant } = getMostApplicableVariantConsideringBag({ productId, selection });
    const forceFetch = !variant || variant.priceInclTaxes !== price?.priceInclTaxes;
    void dispatch(doGetProductDetails({ productId, forceFetch, isUnseen: true }));
  }
};

export const logAddToWishlist = (product: Product): Promise<void> =>
  safelyLogFirebase(async () => {
    const params = getFirebasePDPItemEventParams(product);
    const [{ item_name: name, item_id: id, item_brand: brand }] = params.items;
    logBranchEvent({ eventName: 'AddToWishlist', params: { customData: { name, id, brand } } }).catch(
      () => undefined,
    );
    await firebaseAnalytics.logAddToWishlist(params);
  }, 'logAddToWishlist');

export type WishlistAddition = NewWishlistItem & {
  /** The product whose heart was pressed. */
  product: Product;
  /** Where, for analytics. */
  screenContext: string;
};

/** Returns whether the wishlist has taken the product. */
export const doPostWishlistItem =
  ({ product, screenContext, ...item }: WishlistAddition): Operation<boolean> =>
  async (dispatch, getState) => {
    const { user } = getState();
    getWishlistId(user);
    const productId = getProductId(product);
    logEventWithParams('wishlistTap', { addOrDelete: 'add', productId: String(productId), screenContext });
    if (getIsWishlistItemLoading(user, item.productId)) {
      const message = `Item with ${productId} is already loading in Wishlist`;
      dispatch(slice.doPostWishlistItemFailure({ productId, error: { message } }));
      return false;
    }

    dispatch(slice.doPostWishlistItemRequest(productId));
    try {
      const data = await wishlistResource.change(getState, {
        send: wishlistId => postWishlistItem({ wishlistId, item }),
        isDone: ({ items }) => items.some(line => line.productId === productId),
      });
      void logAddToWishlist(product);
      const properties = { dyType: 'add-to-wishlist-v1', productId: String(productId) } as const;
      dispatch(doMakeDYAPICall({ events: [{ name: 'Add to Wishlist', properties }] }, 'events')).catch(
        () => undefined,
      );
      dispatch(slice.doPostWishlistItemSuccess({ productId, data }));
      return true;
    } catch (error) {
      dispatch(slice.doPostWishlistItemFailure({ productId, error: toFailure(error) }));
      return false;
    }
  };

/** Changes the size of a product in the wishlist. */
export const doPatchWishlistItem =
  (item: WishlistItemPatch): Operation =>
  async (dispatch, getState) => {
    const { user } = getState();
    getWishlistId(user);
    const { productId, itemId, size } = item;
    if (getIsWishlistItemLoading(user, productId)) return;

    dispatch(slice.doPatchWishlistItemRequest(productId));
    try {
      const data = await wishlistResource.change(getState, {
        send: wishlistId => patchWishlistItem({ wishlistId, item }),
        isDone: ({ items }) =>
          getSizeIdFromWishlistItem(items.find(({ id }) => id === itemId)) === String(size),
      });
      dispatch(slice.doPatchWishlistItemSuccess({ productId, data }));
    } catch (error) {
      dispatch(slice.doPatchWishlistItemFailure({ productId, error: toFailure(error) }));
      // It was removed on another device.
      if (isGone(error)) await dispatch(deFetchWishlistData());
    }
  };

type Removal = { productId: number; itemId: string; screenContext: string };

/** Takes a product out of the wishlist. */
export const doDeleteWishlistItem =
  ({ productId, itemId, screenContext }: Removal): Operation =>
  async (dispatch, getState) => {
    const { user } = getState();
    getWishlistId(user);
    if (getIsWishlistItemLoading(user, productId)) return;

    logEventWithParams('wishlistTap', { addOrDelete: 'delete', productId: String(productId), screenContext });
    dispatch(slice.doDeleteWishlistItemRequest(productId));
    try {
      const data = await wishlistResource.change(getState, {
        send: wishlistId => deleteWishlistItem({ wishlistId, itemId }),
        isDone: ({ items }) => !items.some(({ id }) => id === itemId),
      });
      dispatch(slice.doDeleteWishlistItemSuccess({ productId, data }));
    } catch (error) {
      dispatch(slice.doDeleteWishlistItemFailure({ productId, error: toFailure(error) }));
    }
  };
