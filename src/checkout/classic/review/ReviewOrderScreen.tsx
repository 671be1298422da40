/*
 * Shows the order for a last check and starts its payment in the way the chosen method needs:
 * Apple Pay, a wallet's page, a saved card with its security code, or a direct charge. The order
 * and instrument come from the checkout state, the actions and flags from useOrderPayment. The
 * typed security code and the newsletter choice live in this component and are handed on when the
 * order is placed. After a failure the buttons lead to another payment method or, for some
 * wallets, to a retry.
 */
import { useState } from 'react';

import { EditableProductList } from '@/bag/lineList/EditableProductList';
import { EditableProductListContext } from '@/catalog/contexts';
import type { PaymentInstrument } from '@/checkout/services/instruments';
import { getShippingFromPatchedCheckout, lacksSecurityCode } from '@/checkout/services/order';
import type { CheckoutResponse } from '@/checkout/services/order';
import { isWallet } from '@/checkout/services/paymentMethods';
import { PaymentPageModal } from '@/checkout/services/PaymentPageModal';
import { OrderTotals } from '@/checkout/summary/OrderTotals';
import { AddressInfoSection, SectionTitle } from '@/checkout/summary/sections';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { KeyboardAvoidingScrollView } from '@/components/molecules/form/KeyboardAvoidingScrollView';
import { MKSelectableRow } from '@/components/molecules/rows/MKSelectableRow';
import { reviewOrderScreen } from '@/elementIds';
import { useLayoutAnimation } from '@/hooks/valueChanges';
import type { PaymentMethodCodes } from '@/localization/paymentMethodCodes';
import { reviewOrderTexts } from '@/localization/texts/reviewOrderTexts';
import { ENABLE_NEWSLETTER_SIGNUP } from '@/platform/build';

import { useCheckoutState } from '../state/CheckoutProvider';
import { getSavedCard } from '../state/checkoutReducer';
import { StepBanner } from '../state/StepBanner';
import { PromoCodeRows } from '../totals/PromoCodeRows';
import { PaymentMethodSection } from './PaymentMethodSection';
import { PlaceOrderButtons } from './PlaceOrderButtons';
import { TermsAndPolicies } from './TermsAndPolicies';
import { useApplePayPromo } from './useApplePayPromo';
import { useHeaderBack } from './useHeaderBack';
import { useOrderPayment } from './useOrderPayment';
import { useReportPlacement } from './useReportPlacement';

/** The last step outside China: everything about the order, and the button that pays it. */
export function ReviewOrderScreen() {
  // The check stands in its own component so that the hooks of the inner one can rely on an order.
  const { checkoutData } = useCheckoutState();
  // The screen is opened only after an order was created.
  return checkoutData ? <Review order={checkoutData} /> : null;
}

function Review({ order }: { order: CheckoutResponse }) {
  const checkoutState = useCheckoutState();
  const { email, isApplePayPromoAutoApplied, selectedPaymentInstrument: instrument } = checkoutState;
  const [isSigningUp, setIsSigningUp] = useState(true);
  // Held here and not in the section that shows the field, because the check for a missing code
  // and the payment both need it.
  const [creditCardCVV, setCreditCardCVV] = useState('');
  const { isBusy, hasFailed, hasOpenedPage, pageProps, ...payment } = useOrderPayment({
    caller: 'ReviewOrderScreen',
  });
  const reportPlacement = useReportPlacement();
  // isBusy changes the layout: after a wallet's failure two buttons are shown, and they become one
  // while a payment is running.
  useLayoutAnimation(isBusy);
  useApplePayPromo();

  const method = instrument?.method;
  // A typed card has its last digits in the instrument, a saved one in its record.
  const isUsingToken = method === 'CreditCard' && !instrument?.data?.cardLastDigits;
  // Set for a saved card alone. A typed card ending in 4242 has cardLastDigits, so this stays
  // undefined and the section below shows no code field. A wallet or Apple Pay leaves it undefined
  // as well.
  const paymentToken = isUsingToken ? getSavedCard(checkoutState) : undefined;
  // False whenever no saved card is in use, so other methods are never held up by the code.
  const isCVVMissing = !!paymentToken && lacksSecurityCode(paymentToken, creditCardCVV);
  const { shippingAddress, billingAddress, items } = order.checkoutOrder;
  const shippingMethod = getShippingFromPatchedCheckout(order)?.shippingService.name;

  useHeaderBack(() => payment.goBack(order));

  // The order of the checks matters. A missing instrument counts as Apple Pay, as in the payment
  // section, and once that case has returned the rest can rely on an instrument. A saved card that
  // demands code 123 passes the first two checks and ends in payWithCode with '123'; a typed card
  // has no token and falls through to the charge.
  const placeOrder = () => {
    // Reported before the payment starts, whatever its outcome. The retry button calls payAgain
    // directly and does not pass here.
    reportPlacement({ order, email, isSigningUp });
    if (!instrument || method === 'ApplePay') return payment.payByApplePay(order);
    // Once a wallet's page was opened, the first order may still get paid there, so another
    // attempt takes a new order. hasFailed needs no check here, since after a failure the main
    // button leads to the other payment methods instead.
    if (isWallet(method) && hasOpenedPage) return payment.payAgain(order);
    // Has to come before the plain charge, which is not given the code.
    if (paymentToken?.forceCvvRequest) return payment.payWithCode(order, paymentToken, creditCardCVV);
    return payment.charge(order, instrument as PaymentInstrument);
  };

  // The billing address appears only if it differs in source from the shipping address. A missing
  // security code disables the main button, while isBusy also locks the newsletter box and the
  // terms, so the choices stay fixed while a payment is running. The modal's title is looked up by
  // method and is undefined when no instrument is set.
  return (
    <MKContainer>
      <StepBanner />
      <KeyboardAvoidingScrollView
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        testID={reviewOrderScreen.CONTAINER}>
        <MKView mBpx={30} useDefaultPadX>
          <SectionTitle text={reviewOrderTexts.shippingInfo} />
          <AddressInfoSection addressData={shippingAddress} shippingMethod={shippingMethod} />
          {!checkoutState.useShippingForBilling && (
            <>
              <SectionTitle text={reviewOrderTexts.billingInfo} />
              <AddressInfoSection addressData={billingAddress} />
            </>
          )}
          <SectionTitle text={reviewOrderTexts.paymentMethod} />
          <PaymentMethodSection
            creditCardCVV={creditCardCVV}
            isCVVMissing={isCVVMissing}
            paymentInstrument={instrument}
            paymentToken={paymentToken}
            setCreditCardCVV={setCreditCardCVV}
          />
        </MKView>
        <EditableProductListContext value="ReviewOrderScreen">
          <EditableProductList isCollapsible products={items} useFlatList={false} />
        </EditableProductListContext>
        <OrderTotals dataSource={order} shippingMethod={shippingMethod}>
          <PromoCodeRows checkout={order} hidePromoCode={isApplePayPromoAutoApplied} lockPromoCode />
        </OrderTotals>
        <MKView useDefaultPadX>
          {ENABLE_NEWSLETTER_SIGNUP && (
            <MKSelectableRow
              disabled={isBusy}
              isSelected={isSigningUp}
              onPress={() => setIsSigningUp(!isSigningUp)}
              showWhenNotSelected
              toggleType="checkbox"
              togglePosition="left">
              <MKText flexShrink={1} mLpx={10} size={3} text={reviewOrderTexts.newsletter} />
            </MKSelectableRow>
          )}
          <TermsAndPolicies disabled={isBusy} />
        </MKView>
      </KeyboardAvoidingScrollView>
      <PlaceOrderButtons
        disabled={isCVVMissing}
        hasFailed={hasFailed}
        isBusy={isBusy}
        isLoading={checkoutState.isLoading}
        method={method}
        onChooseAnother={() => void payment.chooseAnotherPayment(order)}
        onPlaceOrder={() => void placeOrder()}
        onRetry={() => void payment.payAgain(order)}
      />
      <PaymentPageModal
        {...pageProps}
        title={reviewOrderTexts.allPaymentOptions[method as PaymentMethodCodes]}
      />
    </MKContainer>
  );
}
