import type { BagLine } from '@/catalog/model/types';

import type { Failure } from '@/api/errors/failure';

type Amount =
  | 'grandTotal'
  | 'subTotalAmount'
  | 'subTotalAmountExclTaxes'
  | 'totalDiscount'
  | 'totalShippingFee'
  | 'totalTaxes'
  | 'totalProductPromotionDiscount'
  | 'totalDomesticTaxes';

/** The totals: each amount as a number and, with its currency symbol, as a text. */
export type BagSummary = {
  currency: string;
  currencySymbol: string;
  taxType: string;
  dateCreated: string;
  dateUpdated: string;
} & Record<Amount, number> &
  Record<`formatted${Capitalize<Amount>}`, string>;

/** The bag as the platform answers it to every request. */
export type BagData = {
  id: string;
  /** Units, not lines. */
  count: number;
  items: BagLine[];
  bagSummary: BagSummary;
  hadUnavailableItems: boolean;
};

export type BagItemLoadingState = 'removing' | 'editing' | 'idle';

export type BagState = {
  /** Of the last request that failed; "" for none. */
  error: Failure | '';
  isLoading: boolean;
  loadingByProductId: Record<string, boolean>;
  /** By the line's id. */
  loadingStateByItemId: Record<string, BagItemLoadingState>;
  data: BagData | null;
};

/** Puts one merchant's offer of one size into the bag. */
export type NewBagItem = {
  productId: number;
  merchantId: number;
  quantity: number;
  size: number;
  scale: number;
};

/** Sets a line anew. */
export type BagItemPatch = {
  bagId: string;
  itemId: string;
  /** The new total, not a difference. */
  quantity: number;
  size: number;
  scale: number;
};
