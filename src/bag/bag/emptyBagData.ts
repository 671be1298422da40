import type { BagData } from './types';

/** Stands for the bag of a shopper whose own has not been fetched yet, whatever the region. */
export const emptyBagData: BagData = {
  id: '',
  count: 0,
  items: [],
  hadUnavailableItems: false,
  bagSummary: {
    currency: 'USD',
    currencySymbol: '$',
    taxType: 'DAP',
    dateCreated: '/Date(1617413795749)/',
    dateUpdated: '/Date(1617667034893)/',
    grandTotal: 0,
    formattedGrandTotal: '$0.00',
    subTotalAmount: 0,
    formattedSubTotalAmount: '$0.00',
    subTotalAmountExclTaxes: 0,
    formattedSubTotalAmountExclTaxes: '$0.00',
    totalDiscount: 0,
    formattedTotalDiscount: '$0.00',
    totalShippingFee: 0,
    formattedTotalShippingFee: '$0.00',
    totalTaxes: 0,
    formattedTotalTaxes: '$0.00',
    totalProductPromotionDiscount: 0,
    formattedTotalProductPromotionDiscount: '$0.00',
    totalDomesticTaxes: 0,
    formattedTotalDomesticTaxes: '$0.00',
  },
};
