import { openClassicCheckout, openNewCheckout } from '@/navigation/navigateToCheckout';

import { useCheckoutStore } from './new/store/useCheckoutStore';
import { isNewCheckoutEnabled } from './services/isNewCheckoutEnabled';
import { getShownInstrument } from './services/payments/keptPayments';
import type { Payment } from './services/payments/keptPayments';
import type { PurchaseContext } from './services/purchaseEvents';

/**
 * Shows the confirmation of an order that was paid outside the checkout screens: through the Apple Pay sheet, or while
 * the app was closed.
 */
export function openConfirmation(payment: Payment, checkoutContext: PurchaseContext): void {
  const { order, email } = payment;
  if (!isNewCheckoutEnabled()) {
    const paymentInstrument = getShownInstrument(payment);
    const params = { patchedCheckout: order, email, paymentInstrument, checkoutContext };
    openClassicCheckout('OrderConfirmationScreen', params);
    return;
  }
  useCheckoutStore.getState().showPaidOrder(payment, checkoutContext);
  openNewCheckout('NewOrderConfirmationScreen');
}
