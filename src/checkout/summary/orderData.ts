import type { BagSummary } from '@/bag/requests';
import type { CheckoutResponse } from '@/checkout/services/order';
import { formatPaidPrice } from '@/localization/format/prices';
import type { OrderDetails } from '@/session/slices/orders';

/** Everything whose totals can be shown: a bag, an order that is being placed, or a placed order. */
export type TotalsDataSource = BagSummary | CheckoutResponse | OrderDetails;

export const dataSourceIsCheckout = (source?: TotalsDataSource): source is CheckoutResponse =>
  !!source && 'checkoutOrder' in source;
export const dataSourceIsOrder = (source?: TotalsDataSource): source is OrderDetails =>
  !!source && 'checkoutOrderId' in source;
export const dataSourceIsBag = (source?: TotalsDataSource): source is BagSummary =>
  !!source && !dataSourceIsCheckout(source) && !dataSourceIsOrder(source);

const getAmounts = (source: TotalsDataSource) =>
  dataSourceIsCheckout(source) ? source.checkoutOrder : source;

/**
 * Taxes are shown where they are added to the prices. The bag doesn't know them yet. An order keeps its currency when the
 * region changes.
 */
function hasTaxes(source: TotalsDataSource): boolean {
  const { totalDomesticTaxes, currency } = getAmounts(source);
  if (totalDomesticTaxes === 0 || dataSourceIsBag(source)) return false;
  return dataSourceIsOrder(source) || currency === 'USD';
}

/** The amounts as totals show them. A text is "" where there is nothing to show. */
export function getOrderDataFromDataSource(hasSilentSale: boolean | undefined, source: TotalsDataSource) {
  const { subTotalAmount, grandTotal, totalShippingFee, totalDomesticTaxes, totalDiscount } =
    getAmounts(source);
  // During a "silent sale" the discount is hidden, except in an order that is being placed.
  const isDiscountHidden = hasSilentSale && !dataSourceIsCheckout(source);
  const format = (amount: number) =>
    formatPaidPrice(amount, dataSourceIsBag(source) ? undefined : getAmounts(source).currency);
  return {
    subtotal: format(subTotalAmount),
    grandTotal: format(grandTotal),
    shippingFee: format(totalShippingFee),
    taxes: hasTaxes(source) ? format(totalDomesticTaxes) : '',
    totalDiscount: isDiscountHidden ? 0 : totalDiscount,
    formattedTotalDiscount: isDiscountHidden ? '' : format(totalDiscount),
  };
}
