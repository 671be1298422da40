import { formatPriceWithCurrencyCode } from '@/localization/format/prices';
import { getCatalogRegion } from '@/localization/locale';

import type { CheckoutResponse } from './order';

/** The amounts of an order as totals show them. Taxes are "" where the prices include them. */
export function getOrderDataFromDataSource({ checkoutOrder }: CheckoutResponse) {
  const { subTotalAmount, grandTotal, totalShippingFee, totalDomesticTaxes, totalDiscount } = checkoutOrder;
  const hasTaxes = getCatalogRegion() === 'US' && totalDomesticTaxes !== 0;
  return {
    subtotal: formatPriceWithCurrencyCode(subTotalAmount),
    grandTotal: formatPriceWithCurrencyCode(grandTotal),
    shippingFee: formatPriceWithCurrencyCode(totalShippingFee),
    taxes: hasTaxes ? formatPriceWithCurrencyCode(totalDomesticTaxes) : '',
    totalDiscount,
    formattedTotalDiscount: formatPriceWithCurrencyCode(totalDiscount),
  };
}
