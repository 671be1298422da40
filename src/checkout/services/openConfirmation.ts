import { toPaidState } from '@/checkout/new/store/state';
import { useCheckoutStore } from '@/checkout/new/store/useCheckoutStore';
import { openClassicCheckout, openNewCheckout } from '@/navigation/navigateToCheckout';

import { isNewCheckoutEnabled } from './isNewCheckoutEnabled';
import { getShippingFromPatchedCheckout } from './order';
import type { PurchaseContext } from './purchaseEvents';
import type { Payment } from './unsettledPayments';

export type ConfirmedPayment = Pick<Payment, 'order' | 'email' | 'paidWith'>;

/**
 * Shows the confirmation of an order that was paid outside the checkout screens: through the Apple Pay sheet, or while
 * the app was closed.
 */
export function openConfirmation(payment: ConfirmedPayment, checkoutContext: PurchaseContext): void {
  const { order, email, paidWith } = payment;
  if (!isNewCheckoutEnabled()) {
    const { method, instrument } = paidWith;
    const paymentInstrument = instrument ?? (method === 'ApplePay' ? undefined : { method });
    const params = { patchedCheckout: order, email, paymentInstrument, checkoutContext };
    openClassicCheckout('OrderConfirmationScreen', params);
    return;
  }
  useCheckoutStore.setState({
    ...toPaidState(payment),
    shippingOption: getShippingFromPatchedCheckout(order),
    checkoutContext,
  });
  openNewCheckout('NewOrderConfirmationScreen');
}
