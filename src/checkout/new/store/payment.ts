import { makeApplePayRequest } from '@/checkout/services/applePay/makeApplePayRequest';
import {
  deleteAllInstruments,
  getPaymentDetails,
  postAndVerifyPaymentInstrument,
  putPaymentDetailsToInstrument,
} from '@/checkout/services/instruments';
import { getPaymentIntentIdFromCheckout } from '@/checkout/services/order';
import type { CheckoutCharge, CheckoutResponse } from '@/checkout/services/order';
import { chargeOrder, findPaymentThatWentThrough } from '@/checkout/services/unsettledPayments';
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

type PaymentOutcome =
  | { kind: 'placed'; order: CheckoutResponse }
  /** An earlier payment turned out to have succeeded, so nothing was charged. */
  | { kind: 'placedBefore'; payment: UnsettledPayment }
  | { kind: 'redirected'; charge: CheckoutCharge }
  /** The shopper has closed the Apple Pay sheet without paying. */
  | { kind: 'closed' }
  | { kind: 'failed' };

/** Attaches the chosen payment method to the order's payment intent. */
async function registerInstrument(payment: Payment): Promise<void> {
  const { checkoutData, selected, userId, billingEmail } = payment;
  const details = getPaymentDetails({ order: checkoutData, userId, billingEmail });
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

async function charge({ checkoutData: order, selected, ...payer }: Payment): Promise<PaymentOutcome> {
  const { userId, email } = payer;
  const charged = await chargeOrder({ order, userId, email, paidWith: selected }, 'NewCheckout');
  return charged.status === 'Processing' && charged.redirectUrl
    ? { kind: 'redirected', charge: charged }
    : { kind: 'placed', order };
}

async function payWithSheet({ checkoutData, ...payer }: Payment): Promise<PaymentOutcome> {
  try {
    const { order } = await makeApplePayRequest({ order: checkoutData, ...payer });
    return { kind: 'placed', order };
  } catch (error) {
    return { kind: String(error).includes('Abort') ? 'closed' : 'failed' };
  }
}

/** Pays the order. It never throws: a failure of any step is the outcome "failed". */
export async function pay(payment: Payment): Promise<PaymentOutcome> {
  const { userId, checkoutData, selected } = payment;
  try {
    const earlier = await findPaymentThatWentThrough({ userId, order: checkoutData });
    if (earlier) return { kind: 'placedBefore', payment: earlier };
    await deleteAllInstruments({
      paymentIntentId: getPaymentIntentIdFromCheckout(checkoutData),
      keepId: selected.method === 'CreditCard' ? selected.instrument.id : undefined,
    });
    if (selected.method === 'ApplePay') return await payWithSheet(payment);
    await registerInstrument(payment);
    return await charge(payment);
  } catch {
    // Each request has been reported.
    return { kind: 'failed' };
  }
}
