import { createSelector } from 'reselect';

import type { BagLine } from '@/catalog/model/types';

import { findOffer } from './findOffer';
import type { BagState } from './types';

type ItemId = BagLine['id'] | undefined;

const NO_ITEMS: BagLine[] = [];

/** All take the `bag` slice. */
export const getBagData = (bag: BagState) => bag.data;
export const getBagSummary = (bag: BagState) => bag.data?.bagSummary;
export const getBagCount = (bag: BagState) => bag.data?.count ?? 0;
export const getBagItems = (bag: BagState) => bag.data?.items ?? NO_ITEMS;
export const getIsBagInitialized = (bag: BagState) => !!bag.data;
/** False for a new shopper, whose bag stands as empty until it has been fetched. */
export const getIsBagKnown = (bag: BagState) => !!bag.data?.id;
export const getIsBagLoading = (bag: BagState) => bag.isLoading;
export const getDoesBagHaveError = (bag: BagState) => bag.error;
export const getHasUnavailableItems = (bag: BagState) => bag.data?.hadUnavailableItems === true;
/** Whether it can be taken to checkout. */
export const getIsBagValid = (bag: BagState) => !bag.error && bag.data?.hadUnavailableItems === false;

export const getBagItemLoadingState = (bag: BagState, itemId: ItemId) =>
  itemId === undefined ? undefined : bag.loadingStateByItemId[itemId];

export function getIsBagItemLoading(bag: BagState, itemId: ItemId) {
  const state = getBagItemLoadingState(bag, itemId);
  return state === 'removing' || state === 'editing';
}

export const getIsBagItemByProductIdLoading = (bag: BagState, productId: number) =>
  bag.loadingByProductId[productId] === true;

export const getIsBagProductLoadingByItemIdOrProductId = (bag: BagState, productId: number, itemId: ItemId) =>
  getIsBagItemByProductIdLoading(bag, productId) || getIsBagItemLoading(bag, itemId);

export const getIsAnyBagItemLoading = (bag: BagState) =>
  Object.values(bag.loadingByProductId).includes(true) ||
  Object.values(bag.loadingStateByItemId).some(state => state !== 'idle');

export const getBagItemProductIds = createSelector([getBagItems], items =>
  items.map(({ productId }) => String(productId)),
);

export const getBagItemByItemId = (bag: BagState, itemId: ItemId) =>
  getBagItems(bag).find(({ id }) => id === itemId);

export const getBagItemProductIdByItemId = (bag: BagState, itemId: ItemId) =>
  getBagItemByItemId(bag, itemId)?.productId ?? 0;

export const getBagDetailsForProduct = createSelector(
  [getIsBagLoading, getDoesBagHaveError, getBagCount, getIsBagItemByProductIdLoading],
  (isLoading, error, numItems, isItemByProductIdLoading) => ({
    isLoading,
    error,
    numItems,
    isItemByProductIdLoading,
  }),
);

export const getBagItemByProductSizeAndMerchantId = (
  bag: BagState,
  productId: number,
  size: string,
  merchantId: number,
) => findOffer(getBagItems(bag), { productId, merchantId, size });
