import { makeApplePayRequest } from '@/checkout/services/applePay/makeApplePayRequest';
import {
  getPaymentDetails,
  postAndVerifyPaymentInstrument,
  postSavedCard,
  putPaymentDetailsToInstrument,
} from '@/checkout/services/instruments';
import type { CheckoutResponse, PaymentToken } from '@/checkout/services/order';
import { findMethodOfAccount } from '@/checkout/services/paymentMethods';
import { hasAnyOf } from '@/checkout/services/payments/earlierPayments';
import { getKeptPayments } from '@/checkout/services/payments/keptPayments';
import type { Payment } from '@/checkout/services/payments/keptPayments';
import { payOrder } from '@/checkout/services/payments/payOrder';
import type { PaymentResult } from '@/checkout/services/payments/payOrder';

import type { CheckoutStoreState, SelectedPaymentMethod } from './state';

/** A payment for the same products, whose page may have been open when the app was closed. */
export const findUnfinishedPayment = (userId: number, order: CheckoutResponse) =>
  getKeptPayments().findLast(
    payment => payment.userId === userId && hasAnyOf(order.checkoutOrder.items, payment.order),
  );

/**
 * How the shopper is most likely to pay: as in an unfinished payment, and otherwise with the first valid card. Nothing if
 * that payment can't be repeated.
 */
export function findUsualMethod(
  order: CheckoutResponse,
  cards: PaymentToken[],
  unfinished?: Payment['paidWith'],
): SelectedPaymentMethod | undefined {
  const account = order.paymentMethods.customerAccounts
    .map(({ code }) => findMethodOfAccount(code))
    .find(method => method && method === unfinished?.method);
  if (account) return { method: account };
  const paymentToken = cards.find(
    ({ id, tokenExpired }) => !tokenExpired && (!unfinished || id === unfinished.paymentToken?.id),
  );
  return paymentToken && { method: 'CreditCardEnding', paymentToken };
}

type Choices = {
  order: CheckoutResponse;
  selected: SelectedPaymentMethod;
  userId: number;
  /** Where the confirmation is sent. */
  email: string;
  billingEmail: string;
  addressId?: string;
} & Pick<CheckoutStoreState, 'selectedCardCVV' | 'shouldSaveCreditCard'>;

/** Attaches the chosen payment method to the order's payment intent. */
async function registerInstrument({ selected, ...choices }: Choices): Promise<void> {
  const details = getPaymentDetails(choices);
  if (selected.method === 'CreditCard') {
    await putPaymentDetailsToInstrument({
      ...details,
      instrumentId: selected.instrument.id,
      createToken: choices.shouldSaveCreditCard,
    });
  } else if (selected.method === 'CreditCardEnding') {
    await postSavedCard(details, selected.paymentToken, choices.selectedCardCVV);
  } else {
    await postAndVerifyPaymentInstrument({ ...details, paymentMethodCode: selected.method });
  }
}

/** Pays the order with the chosen method. */
export function pay(choices: Choices): Promise<PaymentResult> {
  const { order, selected, userId, email, addressId } = choices;
  if (selected.method === 'ApplePay') return makeApplePayRequest(choices);
  return payOrder({
    order,
    keepId: selected.method === 'CreditCard' ? selected.instrument.id : undefined,
    caller: 'NewCheckout',
    async attach() {
      await registerInstrument(choices);
      return { order, userId, email, addressId, paidWith: selected };
    },
  });
}
