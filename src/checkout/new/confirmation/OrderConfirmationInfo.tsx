import type { PropsWithChildren } from 'react';

import { prettifyOvcApiDate } from '@/api/prettifyOvcApiDate';
import { EditableProductList } from '@/bag/lineList/EditableProductList';
import { EditableProductListContext, PaidCurrencyContext } from '@/catalog/contexts';
import { getShippingFromPatchedCheckout } from '@/checkout/services/order';
import type { CheckoutResponse } from '@/checkout/services/order';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { createName, createObfuscatedCC } from '@/localization/format/names';
import { formatPaidPrice } from '@/localization/format/prices';
import { orderConfirmationTexts } from '@/localization/texts/orderConfirmationTexts';
import { reviewOrderTexts } from '@/localization/texts/reviewOrderTexts';

import { getAddressText } from '../delivery/deliveryTexts';
import { OrderTotals } from '../root/OrderTotals';
import { getSelectedCard, mapCreditCardData } from '../rows/cards';
import type { SelectedPaymentMethod } from '../store/state';
import { texts } from '../texts';

const Line = ({ text }: { text?: string }) => <MKText color="gray101s" mTpx={4} size={3} text={text} />;

const Section = ({ title, children }: PropsWithChildren<{ title?: string }>) => (
  <MKView pTpx={24} useDefaultPadX>
    {title !== undefined && <MKText accessibilityRole="header" mBpx={4} semiBold size={3} text={title} />}
    {children}
  </MKView>
);

/** A saved card goes by its brand. */
const describeMethod = (selected: SelectedPaymentMethod = { method: 'ApplePay' }) =>
  selected.method === 'CreditCardEnding'
    ? selected.paymentToken.paymentOption
    : reviewOrderTexts.allPaymentOptions[selected.method];

type Props = { checkoutData: CheckoutResponse; selectedPaymentMethod?: SelectedPaymentMethod };

/** An order as the platform has confirmed it. */
export function OrderConfirmationInfo({ checkoutData, selectedPaymentMethod }: Props) {
  const { orderId, createdDate, shippingAddress, currency, grandTotal, items } = checkoutData.checkoutOrder;
  const serviceName = getShippingFromPatchedCheckout(checkoutData)?.shippingService.name.trim();
  const card = selectedPaymentMethod && getSelectedCard(selectedPaymentMethod);
  const lastDigits = card && mapCreditCardData(card).cardLastDigits;
  return (
    <>
      <Section title={texts.orderInfo}>
        <Line text={`${orderConfirmationTexts.orderNumber} ${orderId}`} />
        <Line text={`${orderConfirmationTexts.orderPlaced} ${prettifyOvcApiDate(createdDate)}`} />
      </Section>
      <Section title={texts.shippingInfo}>
        <Line text={createName(shippingAddress)} />
        <Line text={getAddressText(shippingAddress)} />
        <Line text={`${texts.phoneNumber} ${shippingAddress.phone}`} />
        {serviceName && <Line text={`${texts.method} ${serviceName}`} />}
      </Section>
      <Section title={orderConfirmationTexts.paymentMethod}>
        <Line text={describeMethod(selectedPaymentMethod)} />
        {lastDigits && <Line text={createObfuscatedCC(lastDigits)} />}
        {grandTotal !== 0 && (
          <Line text={`${orderConfirmationTexts.amount} ${formatPaidPrice(grandTotal, currency)}`} />
        )}
      </Section>
      <Section>
        <OrderTotals hidePromoCode />
      </Section>
      <Section title={orderConfirmationTexts.cartDetails} />
      <EditableProductListContext value="OrderConfirmationScreen">
        <PaidCurrencyContext value={currency}>
          <EditableProductList products={items} useFlatList={false} />
        </PaidCurrencyContext>
      </EditableProductListContext>
    </>
  );
}
