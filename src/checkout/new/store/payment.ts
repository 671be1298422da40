import {
  deleteAllInstruments,
  getAmountsFromPatchedCheckout,
  getPayerFromPatchedCheckout,
  postAndVerifyPaymentInstrument,
  putPaymentDetailsToInstrument,
} from '@/checkout/services/instruments';
import { getPaymentIntentIdFromCheckout } from '@/checkout/services/order';
import type { CheckoutCharge, CheckoutResponse } from '@/checkout/services/order';
import { ChargeRefusedError, postChargeCheckout } from '@/checkout/services/orderRequests';
import {
  findPaymentThatWentThrough,
  noteUnsettledPayment,
  settlePayment,
} from '@/checkout/services/unsettledPayments';
import type { UnsettledPayment } from '@/checkout/services/unsettledPayments';

import type { CheckoutStoreState, SelectedPaymentMethod } from './state';

export type Payment = {
  userId: number;
  checkoutData: CheckoutResponse;
  selected: SelectedPaymentMethod;
  /** Where the confirmation is sent. */
  email: string;
  billingEmail: string;
} & Pick<CheckoutStoreState, 'selectedCardCVV' | 'shouldSaveCreditCard'>;

export type PaymentOutcome =
  | { kind: 'placed' }
  /** An earlier payment went through after all; nothing more was charged. */
  | { kind: 'placedBefore'; payment: UnsettledPayment }
  | { kind: 'redirected'; charge: CheckoutCharge }
  /** The shopper has closed the sheet before paying. */
  | { kind: 'closed' }
  | { kind: 'failed' };

/** Hangs what the order is paid with on its payment intent. */
async function registerInstrument(payment: Payment): Promise<void> {
  const { checkoutData, selected, userId, billingEmail } = payment;
  const details = {
    paymentIntentId: getPaymentIntentIdFromCheckout(checkoutData),
    payer: getPayerFromPatchedCheckout({ userId, patchedCheckout: checkoutData, billingEmail }),
    amounts: getAmountsFromPatchedCheckout(checkoutData),
  };
  if (selected.method === 'CreditCard') {
    const instrumentId = selected.instrument.id;
    await putPaymentDetailsToInstrument({
      ...details,
      instrumentId,
      createToken: payment.shouldSaveCreditCard,
    });
  } else if (selected.method === 'CreditCardEnding') {
    const { id: token, paymentOption, forceCvvRequest } = selected.paymentToken;
    await postAndVerifyPaymentInstrument({
      ...details,
      token,
      paymentMethodCode: 'CreditCard',
      paymentMethodOption: paymentOption,
      cardCvv: forceCvvRequest ? payment.selectedCardCVV : undefined,
    });
  } else {
    await postAndVerifyPaymentInstrument({ ...details, paymentMethodCode: selected.method });
  }
}

/**
 * Charges once. Without an answer nobody knows whether the order was paid: the bag, which loses the lines of a paid
 * order, then tells.
 */
async function charge({ checkoutData, selected, userId, email }: Payment): Promise<PaymentOutcome> {
  const order = checkoutData;
  const unsettled = { order, userId, email, paidWith: selected };
  noteUnsettledPayment(unsettled);
  let charged: CheckoutCharge;
  try {
    charged = await postChargeCheckout(order.id, 'NewCheckout');
  } catch (error) {
    if (error instanceof ChargeRefusedError) {
      settlePayment(order.id);
      return { kind: 'failed' };
    }
    const wentThrough = await findPaymentThatWentThrough({ userId, orderId: order.id });
    return { kind: wentThrough ? 'placed' : 'failed' };
  }
  if (charged.status === 'Processing' && charged.redirectUrl) {
    noteUnsettledPayment({ ...unsettled, chargeId: charged.id });
    return { kind: 'redirected', charge: charged };
  }
  settlePayment(order.id);
  return { kind: 'placed' };
}

/** Pays the order as it is on the screen. A failure of any step is a failed payment. */
export async function pay(payment: Payment): Promise<PaymentOutcome> {
  const { userId, checkoutData, selected } = payment;
  try {
    const earlier = await findPaymentThatWentThrough({ userId, orderId: checkoutData.id });
    if (earlier) return { kind: 'placedBefore', payment: earlier };
    await deleteAllInstruments({
      paymentIntentId: getPaymentIntentIdFromCheckout(checkoutData),
      keepId: selected.method === 'CreditCard' ? selected.instrument.id : undefined,
    });
    await registerInstrument(payment);
    return await charge(payment);
  } catch {
    // Each request has been reported.
    return { kind: 'failed' };
  }
}
