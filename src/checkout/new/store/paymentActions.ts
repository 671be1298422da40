import { isFinalAnswer } from '@/api/errors/failureKinds';
import { settleCharge } from '@/checkout/services/payments/earlierPayments';
import type { KeptPayment } from '@/checkout/services/payments/keptPayments';
import { explainFailure } from '@/checkout/services/payments/payOrder';

import { readChoices } from './orderChanges';
import type { createOrderChanges, Store } from './orderChanges';
import { pay } from './payment';
import { toPaidState } from './state';
import type { CheckoutActions } from './state';

const NOT_READY = 'Function should be prevented from being called in this state';

type PaymentActions = Pick<CheckoutActions, 'placeOrder' | 'verifyCheckoutChargeStatus'>;

/** The part of the checkout's store that pays the order and follows its payment. */
export function createPaymentActions(
  { get, set }: Store,
  { inTurn }: ReturnType<typeof createOrderChanges>,
): PaymentActions {
  /** Of the last payment page that was opened. */
  let paymentOfPage: KeptPayment | undefined;

  return {
    async placeOrder({ userId, onSuccess, onError, onWebViewRedirect }) {
      const { shippingAddress, checkoutData: order, selectedPaymentMethod: selected } = get();
      if (!shippingAddress || !order || !selected) throw new Error(NOT_READY);
      const { shouldSaveCreditCard, selectedCardCVV } = get();
      const email = shippingAddress.email ?? '';
      const billingEmail = readChoices(get())?.billingAddress?.email ?? email;

      // This attempt takes the place of one whose outcome could not be read.
      set({ isLoading: true, charge: undefined });
      const result = await inTurn(async () => {
        const card = { shouldSaveCreditCard, selectedCardCVV };
        const contact = { userId, email, billingEmail, addressId: shippingAddress.id };
        const paid = await pay({ order, selected, ...contact, ...card });
        if (selected.method !== 'CreditCard') set({ newlyAddedCreditCard: undefined });
        if (paid.kind === 'redirected') {
          paymentOfPage = paid.payment;
          set({ charge: paid.charge, paymentWebViewIsVisible: true });
        }
        if (paid.kind === 'placed') set(toPaidState(paid.payment));
        return paid;
      });
      if (result.kind === 'closed') return;
      if (result.kind === 'failed') {
        // What the platform refuses for good, it may accept for a new order: its code has ended, or its price has changed.
        const isTold = isFinalAnswer(result.error) && (await get().resetCheckout());
        if (!isTold) onError(explainFailure(result));
        return;
      }
      set({ selectedCardCVV: '' });
      if (result.kind === 'redirected') onWebViewRedirect();
      else onSuccess();
    },

    async verifyCheckoutChargeStatus({ onSuccess, onError, isFinished }) {
      const { charge } = get();
      const payment = paymentOfPage;
      if (!charge || !payment) throw new Error(NOT_READY);
      set({ isLoading: true, error: undefined });
      const state = await inTurn(async () => {
        try {
          const { state, redirectUrl = charge.redirectUrl } = await settleCharge(payment, isFinished);
          if (state === 'paid') set({ charge: undefined, ...toPaidState(payment) });
          if (state !== 'open' || redirectUrl === charge.redirectUrl) return state;
          set({ charge: { ...charge, redirectUrl }, paymentWebViewIsVisible: true });
        } catch {
          set({ error: 'fetchCharges' });
        }
        return undefined;
      });
      if (state === 'paid') onSuccess();
      // The payment page was closed unpaid, or the payment was refused. Another attempt needs a new order.
      if (state === 'open' || state === 'unpaid') void get().resetCheckout();
      if (state === 'unpaid') onError();
    },
  };
}
