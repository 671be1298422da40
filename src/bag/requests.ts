import { constants } from '@/api/constants';
import { request } from '@/api/request';
import { flag, list, maybe, number, orElse, record, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';
import { bagLineShape } from '@/catalog/model/shapes';
import { getBagId } from '@/session/slices/profile';

import { createRemoteResource } from './remoteResource';

const amount = orElse(number, 0);
const money = orElse(text, '');

/** The totals: each amount as a number and, with its currency symbol, as a text. */
const bagSummaryShape = record({
  currency: text,
  grandTotal: number,
  formattedGrandTotal: text,
  subTotalAmount: number,
  formattedSubTotalAmount: text,
  subTotalAmountExclTaxes: amount,
  formattedSubTotalAmountExclTaxes: money,
  totalDiscount: amount,
  formattedTotalDiscount: money,
  totalShippingFee: amount,
  formattedTotalShippingFee: money,
  totalTaxes: amount,
  formattedTotalTaxes: money,
  totalProductPromotionDiscount: amount,
  formattedTotalProductPromotionDiscount: money,
  totalDomesticTaxes: amount,
  formattedTotalDomesticTaxes: money,
});
export type BagSummary = ValueOf<typeof bagSummaryShape>;

/** The bag. The platform returns it for every request except a merge. */
export const bagShape = record({
  id: text,
  /** Units, not lines. */
  count: number,
  items: list(bagLineShape),
  bagSummary: maybe(bagSummaryShape),
  hadUnavailableItems: orElse(flag, false),
});
export type BagData = ValueOf<typeof bagShape>;

/** Puts one merchant's offer of one size into the bag. */
export type NewBagItem = {
  productId: number;
  merchantId: number;
  quantity: number;
  size: number;
  scale: number;
};

/** Replaces a line. */
export type BagItemPatch = {
  bagId: string;
  itemId: string;
  /** The new total, not a difference. */
  quantity: number;
  size: number;
  scale: number;
};

const { bags } = constants.url_paths;

export const fetchBagDetails = (bagId: string) =>
  request({
    name: 'fetchBagDetails',
    path: bags.fetchBagDetails(bagId),
    query: { hydrate: true },
    answer: bagShape,
    isUrgent: true,
  });

export const postBagItem = (bagId: string, item: NewBagItem) =>
  request({
    name: 'postBagItem',
    method: 'POST',
    path: bags.postBagItem(bagId),
    body: item,
    answer: bagShape,
  });

export const patchBagItem = ({ bagId, itemId, ...line }: BagItemPatch) =>
  request({
    name: 'patchBagItem',
    method: 'PATCH',
    path: bags.patchBagItem(bagId, itemId),
    body: line,
    answer: bagShape,
  });

export const deleteBagItem = (bagId: string, itemId: string) =>
  request({
    name: 'deleteBagItem',
    method: 'DELETE',
    path: bags.deleteBagItem(bagId, itemId),
    answer: bagShape,
  });

/** A line that is left without a unit is deleted. */
export const setBagItem = (patch: BagItemPatch): Promise<BagData> =>
  patch.quantity > 0 ? patchBagItem(patch) : deleteBagItem(patch.bagId, patch.itemId);

/** Puts what is in the source bag into the target bag. */
export const postMergeBag = (sourceBagId: string, targetBagId: string) =>
  request({ name: 'postMergeBag', method: 'POST', path: bags.mergeBag(sourceBagId, targetBagId) });

/** The current shopper's bag. */
export const bagResource = createRemoteResource({
  name: 'fetch-bag',
  getId: getBagId,
  fetch: fetchBagDetails,
});
