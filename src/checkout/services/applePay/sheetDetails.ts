import { getProductSizeTextForDisplay } from '@/catalog/model/sizes';
import type { CheckoutLine } from '@/catalog/model/types';
import { getCatalogRegion, getCurrencyCodeFromRegion } from '@/localization/locale';
import { commonTexts } from '@/localization/texts/commonTexts';
import { reviewOrderTexts } from '@/localization/texts/reviewOrderTexts';
import type { PaymentDetails, PaymentMethod, SheetLine, SheetOption } from '@/platform/paymentRequest/types';
import { settings } from '@/platform/settings';

import { sortShippingOptions } from '../order';
import type { CheckoutResponse, ShippingOption } from '../order';

export const getMethodData = (): PaymentMethod => ({
  merchantIdentifier: settings.APPLE_PAY_MERCHANT_ID,
  supportedNetworks: commonTexts.supportedNetworks,
  countryCode: getCatalogRegion(),
  currencyCode: getCurrencyCodeFromRegion(),
});

const toLine = (label: string, amount: number): SheetLine => ({
  label: label.trim(),
  amount: { currency: getCurrencyCodeFromRegion(), value: (Math.round(amount * 100) / 100).toFixed(2) },
});

const toOption = ({ shippingService: { id, name }, price }: ShippingOption): SheetOption => ({
  ...toLine(name, price),
  id: String(id),
});

type Delivery = {
  /** Offers only this option in the sheet. */
  shippingOption?: ShippingOption;
  /** The service that is marked; the cheapest when left out. */
  selectedId?: number;
};

function listOptions({ shippingOptions }: CheckoutResponse, { shippingOption, selectedId }: Delivery) {
  if (shippingOption) return [toOption(shippingOption)];
  const options = sortShippingOptions(shippingOptions);
  const marked = selectedId ?? options[0]?.shippingService.id;
  return options.map(option => ({ ...toOption(option), selected: option.shippingService.id === marked }));
}

/**
 * The lines, total and delivery options that the sheet shows. In the United States taxes are added to the prices,
 * elsewhere prices include them.
 */
export function getDetailsData(checkout: CheckoutResponse, delivery: Delivery = {}): PaymentDetails {
  const order = checkout.checkoutOrder;
  const addsTaxes = getCatalogRegion() === 'US';
  const toItem = (item: CheckoutLine) =>
    toLine(
      `${item.quantity} x ${item.productName}, ${getProductSizeTextForDisplay(item)}`,
      (addsTaxes ? item.price?.priceExclTaxes : item.price?.priceInclTaxes) ?? 0,
    );
  return {
    id: String(checkout.id),
    displayItems: [
      ...order.items.map(toItem),
      toLine(reviewOrderTexts.subtotal, addsTaxes ? order.subTotalAmountExclTaxes : order.subTotalAmount),
      ...(order.totalDiscount ? [toLine(commonTexts.discount, order.totalDiscount)] : []),
      toLine(commonTexts.estimatedShipping, order.totalShippingFee),
      ...(order.totalDomesticTaxes ? [toLine(commonTexts.estimatedTax, order.totalDomesticTaxes)] : []),
    ],
    total: toLine(commonTexts.merchantName, order.grandTotal),
    shippingOptions: listOptions(checkout, delivery),
  };
}
