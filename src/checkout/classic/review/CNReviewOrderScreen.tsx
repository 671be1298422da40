/*
 * Renders the review step for an order paid by a provider's page: address, products, totals and
 * one payment button. The order and the chosen instrument come from the checkout state, while
 * useOrderPayment supplies the payment actions, the flags about earlier attempts and the props of
 * the page modal. The flags decide whether a press charges the present order or starts over with a
 * new one.
 */
import { StyleSheet } from 'react-native';

import { logEventWithParams } from '@/analytics/events';
import { EditableProductList } from '@/bag/lineList/EditableProductList';
import { EditableProductListContext } from '@/catalog/contexts';
import type { PaymentInstrument } from '@/checkout/services/instruments';
import { getShippingFromPatchedCheckout } from '@/checkout/services/order';
import type { CheckoutResponse } from '@/checkout/services/order';
import { PaymentPageModal } from '@/checkout/services/PaymentPageModal';
import { usePlaceOrderButton } from '@/checkout/services/usePlaceOrderButton';
import { OrderTotals } from '@/checkout/summary/OrderTotals';
import { CNPaymentButton } from '@/components/atoms/CNPaymentButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { useIsWindowLow } from '@/hooks/useIsWindowLow';
import { cnCreateFullAddress } from '@/localization/format/addresses';
import { createName } from '@/localization/format/names';
import type { PaymentMethodCodes } from '@/localization/paymentMethodCodes';
import { cnReviewOrderTexts } from '@/localization/texts/cnReviewOrderTexts';
import { reviewOrderTexts } from '@/localization/texts/reviewOrderTexts';

import { useCheckoutState } from '../state/CheckoutProvider';
import { StepBanner } from '../state/StepBanner';
import { PromoCodeRows } from '../totals/PromoCodeRows';
import { useHeaderBack } from './useHeaderBack';
import { useOrderPayment } from './useOrderPayment';

/** The last step in China, where an order is paid by Alipay or UnionPay. */
export function CNReviewOrderScreen() {
  const { checkoutData } = useCheckoutState();
  // The screen is opened only after an order was created.
  return checkoutData ? <Review order={checkoutData} /> : null;
}

function Review({ order }: { order: CheckoutResponse }) {
  const { isApplePayPromoAutoApplied, isLoading, selectedPaymentInstrument } = useCheckoutState();
  // An instrument has to be chosen before this component mounts. The cast merely drops undefined
  // from the type, and the next line reads the method at once, so a missing instrument would throw
  // during render.
  const instrument = selectedPaymentInstrument as PaymentInstrument;
  const method = instrument.method as PaymentMethodCodes;
  // The flags and the modal's props are taken out by name; the remaining actions, of which goBack,
  // charge and payAgain are used here, stay together in payment.
  const { isBusy, hasFailed, hasOpenedPage, pageProps, ...payment } = useOrderPayment({
    caller: 'CNReviewOrderScreen',
    // Logs the attempt with the id from the charge. Alipay has an event of its own, and any other
    // method is logged as UnionPay, so a further method for this screen would need its own case.
    onCharge({ id }) {
      const event = method === 'Alipay' ? 'attemptAlipayCheckout' : 'attemptUnionpayCheckout';
      logEventWithParams(event, { orderNumber: String(id) });
    },
  });
  const { disabled } = usePlaceOrderButton(!isBusy, isLoading);
  // A refused charge and an opened page both count as an attempt. For example, a page that was
  // opened and closed unpaid leaves hasFailed false but hasOpenedPage true, so the next press goes
  // to payAgain. The button gets the same value, which keeps its look in step with what a press
  // does.
  const hasAttemptedPayment = hasFailed || hasOpenedPage;
  const { shippingAddress, items } = order.checkoutOrder;
  const shippingMethod = getShippingFromPatchedCheckout(order)?.shippingService.name;

  // Leaving by the header goes through the payment hook with the present order, rather than being
  // a plain step back in the navigation.
  useHeaderBack(() => payment.goBack(order));

  /** The order of the first attempt may still get paid on the provider's page, so another attempt uses a new order. */
  const pay = () => (hasAttemptedPayment ? payment.payAgain(order) : payment.charge(order, instrument));

  const isLow = useIsWindowLow();
  // On a low window the totals are split: the lines scroll with the content and the total stays
  // above the button. Otherwise part is undefined and a single block below the scroll view holds
  // everything. Both calls use this one function, so the two parts are built from the same order
  // and shipping method.
  const renderTotals = (part?: 'lines' | 'total') => (
    <OrderTotals dataSource={order} part={part} shippingMethod={shippingMethod}>
      <PromoCodeRows checkout={order} hidePromoCode={isApplePayPromoAutoApplied} lockPromoCode />
    </OrderTotals>
  );

  return (
    <MKContainer>
      <StepBanner />
      <MKScrollView>
        <MKView style={styles.address} useDefaultPadX>
          <MKImage dimensions={styles.marker} image="locationMarker" resizeMode="contain" />
          <MKView flexShrink={1} mLpx={10}>
            <MKText
              bold
              size={1}
              text={`${cnReviewOrderTexts.addressSectionTitle} ${createName(shippingAddress)}`}
            />
            <MKText color="gray101s" mTpx={4} size={3} text={cnCreateFullAddress(shippingAddress)} />
            <MKText
              color="gray101s"
              mTpx={4}
              size={3}
              text={`${cnReviewOrderTexts.phone} ${shippingAddress.phone}`}
            />
          </MKView>
        </MKView>
        <MKImage image="cnShippingAccent" resizeMode="cover" style={styles.accent} />
        <MKView mBpx={12} mTpx={44} useDefaultPadX>
          <MKText accessibilityRole="header" bold size={1} text={cnReviewOrderTexts.reviewOrderTitle} />
        </MKView>
        <EditableProductListContext value="CNReviewOrderScreen">
          <EditableProductList isCollapsible products={items} startExpanded useFlatList={false} />
        </EditableProductListContext>
        {isLow && renderTotals('lines')}
      </MKScrollView>
      {renderTotals(isLow ? 'total' : undefined)}
      <CNPaymentButton
        disabled={disabled}
        hasAttemptedPayment={hasAttemptedPayment}
        loading={isLoading}
        onPress={() => void pay()}
        type={method}
      />
      <PaymentPageModal {...pageProps} title={reviewOrderTexts.cnPaymentOptions[method]} />
    </MKContainer>
  );
}

const styles = StyleSheet.create({
  accent: { height: 8, width: '100%' },
  address: { flexDirection: 'row', paddingVertical: 16 },
  marker: { height: 20, width: 15 },
});
