import { firebaseAnalytics, safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { getFirebaseCheckoutItem } from '@/catalog/analytics/itemParams';

import type { CheckoutResponse } from './order';

/** The steps of the classic checkout, as its funnel in the reports counts them. */
export const fullCheckoutEventProperties = {
  completeForm: { checkout_option: 'Complete Form', checkout_step: 1 },
  selectShipping: { checkout_option: 'Select Shipping Method', checkout_step: 2 },
  selectPayment: { checkout_option: 'Select Payment Method', checkout_step: 3 },
};

type CheckoutStep = keyof typeof fullCheckoutEventProperties;

/** The same steps in the order of a purchase through the Apple Pay sheet. */
export const applePayCheckoutEventProperties: typeof fullCheckoutEventProperties = {
  selectPayment: { checkout_option: 'Select Payment Method', checkout_step: 1 },
  selectShipping: { checkout_option: 'Select Shipping Method', checkout_step: 2 },
  completeForm: { checkout_option: 'Complete Form', checkout_step: 3 },
};

export const logCheckoutEvent = (step: CheckoutStep): void =>
  void safelyLogFirebase(
    () => firebaseAnalytics.logSetCheckoutOption(fullCheckoutEventProperties[step]),
    'logCheckoutEvent',
  );

export const logApplePayCheckoutEvent = (step: CheckoutStep): void =>
  void safelyLogFirebase(
    () => firebaseAnalytics.logSetCheckoutOption(applePayCheckoutEventProperties[step]),
    'logApplePayCheckoutEvent',
  );

/** The shopper has settled how to pay the order. */
export function logPaymentInfo({ checkoutOrder }: CheckoutResponse, method: string): void {
  const { items, currency, grandTotal: value, promocode: coupon = '' } = checkoutOrder;
  void safelyLogFirebase(
    () =>
      firebaseAnalytics.logAddPaymentInfo({
        items: items.map(getFirebaseCheckoutItem),
        currency,
        value,
        coupon,
        payment_type: method,
      }),
    'logAddPaymentInfo',
  );
}
