import { logEvent } from '@/analytics/events';
import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { toFailure } from '@/api/errors/failure';
import { isRefused } from '@/api/errors/failureKinds';
import { getProductId } from '@/catalog/model/identity';
import { getValueOfBagItemAttribute } from '@/catalog/model/sizes';
import type { BagLine } from '@/catalog/model/types';
import { doGetProductDetails } from '@/catalog/products/operations';
import { endWithLogin } from '@/session/signedInMember';
import { getBagId } from '@/session/slices/profile';
import type { Action, Operation } from '@/store/actions';

import { doReportBagChange, logAddCartItemError } from './analytics';
import type { BagProduct } from './analytics';
import { doMergeBags } from './merge';
import { bagResource, postBagItem, setBagItem } from './requests';
import type { NewBagItem } from './requests';
import * as slice from './slice';
import { findOffer, getBagItems, getIsBagItemLoading } from './slice';
import type { BagItemLoadingState } from './slice';
import { deFetchWishlistData, doPostWishlistItem } from './wishlist/operations';
import { getIsWishlistItemLoading } from './wishlist/slice';

/** When a request fails, these don't throw: the slice gets the error. Before the app has a user, they do. */

/** Fetches the bag, and merges a previous guest's bag into it. */
export const doFetchBagDetails = (): Operation => async (dispatch, getState) => {
  getBagId(getState().user);
  dispatch(slice.doFetchBagDetailsRequest());
  try {
    await dispatch(doMergeBags());
    const res = await bagResource.read(getState);
    if (res.count === 0 && slice.getBagCount(getState().bag) > 0) logEvent('cartCleared');
    dispatch(slice.doFetchBagDetailsSuccess(res));
  } catch (error) {
    dispatch(slice.doFetchBagDetailsFailure(toFailure(error)));
  }
};

export const doRefetchBagAndWishlist = (): Operation => async dispatch => {
  await Promise.all([dispatch(doFetchBagDetails()), dispatch(deFetchWishlistData())]);
};

/** What the platform refuses to add has probably sold out. */
const doCheckStock =
  (productId: number, error: unknown): Operation =>
  async dispatch => {
    if (isRefused(error)) await dispatch(doGetProductDetails({ productId, forceFetch: true }));
  };

/** Puts an offer into the bag. Returns whether it is there. */
export const doPostBagItem =
  (product: BagProduct, item: NewBagItem): Operation<boolean> =>
  async (dispatch, getState) => {
    const { user, bag } = getState();
    const bagId = getBagId(user);
    const unitsBefore = findOffer(getBagItems(bag), item)?.quantity ?? 0;

    dispatch(slice.doPostBagItemRequest(item));
    try {
      const res = await bagResource.change(getState, {
        queryKey: ['post-bag-item', item],
        send: id => postBagItem(id, item),
        isDone: ({ items }) => (findOffer(items, item)?.quantity ?? 0) > unitsBefore,
      });
      performLayoutAnimation();
      void dispatch(doReportBagChange({ product, bag: res, actionType: 'addToCart' }));
      dispatch(slice.doPostBagItemSuccess({ item, res }));
      return true;
    } catch (error) {
      logAddCartItemError(product, bagId);
      void dispatch(doCheckStock(item.productId, error));
      dispatch(slice.doPostBagItemFailure({ item, error: toFailure(error) }));
      return false;
    }
  };

type LineChange = {
  merchantId: number;
  /** The units to add, or to remove if negative. 0 changes only the size. */
  changeInQuantity: number;
  size: number;
  scale: number;
  /** The line to change. By default the one with this offer. */
  bagItemBeingEdited?: BagLine;
};

/** Changes a line of the bag. Returns whether it is changed, or undefined if another change of it is running. */
export const doPatchBagItem =
  (product: BagProduct, change: LineChange): Operation<boolean | undefined> =>
  async (dispatch, getState) => {
    const { merchantId, changeInQuantity, size, scale, bagItemBeingEdited } = change;
    const { user, bag } = getState();
    const bagId = getBagId(user);
    const offer = { productId: getProductId(product), merchantId, size, scale };
    const item = bagItemBeingEdited ?? findOffer(getBagItems(bag), offer);
    if (!item) {
      throw new Error('This should not be a patch request. No matching item found in cart.');
    }
    // A second tap before the first has been answered means the same change. A line that is being edited is marked since
    // the press.
    if (!bagItemBeingEdited && getIsBagItemLoading(bag, item.id)) return undefined;

    /** Another device may have changed the size of the line that held the offer. */
    const findItem = (lines: BagLine[]) =>
      bagItemBeingEdited ? lines.find(({ id }) => id === item.id) : findOffer(lines, offer);
    let quantity: number | undefined;

    dispatch(slice.doPatchBagItemRequest(item.id));
    try {
      const res = await bagResource.change(getState, {
        send: async id => {
          const current = findItem((await bagResource.readLatest(getState)).items);
          if (!current && changeInQuantity <= 0) throw new Error('The line has been removed meanwhile');
          quantity = (current?.quantity ?? 0) + changeInQuantity;
          return current
            ? setBagItem({ bagId: id, itemId: current.id, quantity, size, scale })
            : postBagItem(id, { ...offer, quantity });
        },
        isDone: ({ items }) => {
          const current = findItem(items);
          if (!current) return quantity === 0;
          return (
            current.quantity === quantity && getValueOfBagItemAttribute(current, 'Size') === String(size)
          );
        },
      });
      void dispatch(doReportBagChange({ product, bag: res, actionType: 'addToCart' }));
      dispatch(slice.doPatchBagItemSuccess({ item, res }));
      return true;
    } catch (error) {
      logAddCartItemError(product, bagId);
      void dispatch(doCheckStock(offer.productId, error));
      dispatch(slice.doPatchBagItemFailure({ item, error: toFailure(error) }));
      return false;
    }
  };

/**
 * Removes one unit of a line, and the line with its last unit. Returns whether that succeeded. What else has to happen
 * after a failure belongs to the change, which ends with it.
 */
export const doDeleteBagItem =
  (item: BagLine, afterFailure?: () => Promise<void>): Operation<boolean> =>
  async (dispatch, getState) => {
    getBagId(getState().user);
    const itemId = item.id;

    const findItem = (lines: BagLine[]) => lines.find(({ id }) => id === itemId);
    let unitsLeft = 0;

    dispatch(slice.doDeleteBagItemRequest(itemId));
    try {
      const res = await bagResource.change(getState, {
        queryKey: ['delete-bag-item', [itemId]],
        send: async bagId => {
          const current = await bagResource.readLatest(getState);
          const line = findItem(current.items);
          if (!line) return current;
          unitsLeft = line.quantity - 1;
          return setBagItem({ bagId, itemId, quantity: unitsLeft, ...getChosenSize(line) });
        },
        isDone: ({ items }) => (findItem(items)?.quantity ?? 0) <= unitsLeft,
      });
      void dispatch(doReportBagChange({ product: item, bag: res, actionType: 'removeFromCart' }));
      performLayoutAnimation();
      dispatch(slice.doDeleteBagItemSuccess({ itemId, res }));
      return true;
    } catch (error) {
      await afterFailure?.().catch(() => undefined);
      dispatch(slice.doDeleteBagItemFailure({ itemId, error: toFailure(error) }));
      return false;
    }
  };

const getChosenSize = (line: BagLine) => ({
  size: Number(getValueOfBagItemAttribute(line, 'Size')),
  scale: Number(getValueOfBagItemAttribute(line, 'Scale')),
});

/** `hasEnded` tells whether to stop before the next request. */
type LongChange<Result> = (hasEnded: () => boolean) => Operation<Result>;

/** Keeps a mark until a change that takes several requests has ended, or the login of the member who has begun it. */
const doChangeMarked =
  <Result>(mark: (isOn: boolean) => Action, change: LongChange<Result>): Operation<Result> =>
  async dispatch => {
    dispatch(mark(true));
    try {
      return await endWithLogin(hasEnded => dispatch(change(hasEnded)));
    } finally {
      dispatch(mark(false));
    }
  };

export const doChangeMarkedLine = ({ id: itemId }: BagLine, state: BagItemLoadingState, change: Operation) =>
  doChangeMarked(
    isOn => slice.doMarkBagItem({ itemId, loadingState: isOn ? state : 'idle' }),
    () => change,
  );

export const doAddMarkedProduct = <Result>(productId: number, addition: LongChange<Result>) =>
  doChangeMarked(isLoading => slice.doMarkProduct({ productId, isLoading }), addition);

const doMoveToWishlist =
  (item: BagLine): Operation =>
  async dispatch => {
    const { productId, merchantId, quantity } = item;
    const isInWishlist = await dispatch(
      doPostWishlistItem({
        product: item,
        screenContext: 'CartEditableProductRow',
        productId,
        merchantId,
        quantity,
        ...getChosenSize(item),
      }),
    );
    if (isInWishlist) await dispatch(doDeleteBagItem(item));
  };

/** Removes the unit from the bag only after its product has been added to the wishlist. */
export const doMoveItemFromCartToWishlist =
  (item: BagLine): Operation =>
  async (dispatch, getState) => {
    if (getIsWishlistItemLoading(getState().user, item.productId)) return;
    await dispatch(doChangeMarkedLine(item, 'removing', doMoveToWishlist(item)));
  };
