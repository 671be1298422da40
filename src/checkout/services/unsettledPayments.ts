import { isOutcomeUnknown } from '@/api/errors/failureKinds';
import { list, maybe, number, record, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';
import { fetchBagDetails } from '@/bag/requests';
import { getValueOfBagItemAttribute } from '@/catalog/model/sizes';
import type { CheckoutLine } from '@/catalog/model/types';
import { getBagId } from '@/session/slices/profile';
import { getStore, getStoreState } from '@/store/getStore';
import { createAction, createReducer, on } from '@/store/slice';

import { instrumentShape } from './instruments';
import { checkoutShape, paymentTokenShape } from './order';
import type { CheckoutCharge, CheckoutResponse } from './order';
import { fetchCheckoutCharges, postChargeCheckout } from './orderRequests';

/**
 * A payment of which the app doesn't know how it ended: the shopper left the provider's page, the app was closed, an
 * answer was lost. It is looked into before anything else is charged, so that nobody pays twice.
 */
const unsettledPaymentShape = record({
  order: checkoutShape,
  userId: number,
  /** Where the confirmation is sent. */
  email: text,
  /** As the checkout knows it: the method's code, with the card where there is one. */
  paidWith: record({
    method: text,
    paymentToken: maybe(paymentTokenShape),
    instrument: maybe(instrumentShape),
  }),
  /** None while the charge itself is without an answer. */
  chargeId: maybe(text),
});
export type UnsettledPayment = ValueOf<typeof unsettledPaymentShape>;

declare module '@/store/rootState' {
  interface RootState {
    unsettledPayments: UnsettledPayment[];
  }
}

export const unsettledPaymentsTransform = list(unsettledPaymentShape);

const doNotePayment = createAction<UnsettledPayment>('UNSETTLED_PAYMENTS/NOTE');
const doSettlePayment = createAction<number>('UNSETTLED_PAYMENTS/SETTLE');

/** Enough to find a payment that went through, few enough to ask for all of them. */
const MOST_KEPT = 5;

const without = (payments: UnsettledPayment[], orderId: number) =>
  payments.filter(({ order }) => order.id !== orderId);

/** Kept over restarts, apart from the checkouts, which begin again each time they open. */
export const unsettledPaymentsReducer = createReducer<UnsettledPayment[]>(
  [],
  [
    on(doNotePayment, (payments, payment) =>
      [...without(payments, payment.order.id), payment].slice(-MOST_KEPT),
    ),
    on(doSettlePayment, without),
  ],
);

export const noteUnsettledPayment = (payment: UnsettledPayment) =>
  void getStore().dispatch(doNotePayment(payment));
export const settlePayment = (orderId: number) => void getStore().dispatch(doSettlePayment(orderId));

const isSameOffer = (a: Pick<CheckoutLine, 'productId' | 'merchantId' | 'attributes'>, b: typeof a) =>
  a.productId === b.productId &&
  a.merchantId === b.merchantId &&
  getValueOfBagItemAttribute(a, 'Size') === getValueOfBagItemAttribute(b, 'Size');

/** The platform takes the lines of a paid order out of the bag. */
async function haveLinesLeftBag({ checkoutOrder }: CheckoutResponse): Promise<boolean> {
  const { items } = await fetchBagDetails(getBagId(getStoreState().user));
  return !checkoutOrder.items.some(ordered => items.some(line => isSameOffer(ordered, line)));
}

async function readOutcome({ order, chargeId }: UnsettledPayment): Promise<CheckoutCharge['status']> {
  if (chargeId !== undefined) return (await fetchCheckoutCharges(order.id, chargeId)).status;
  return (await haveLinesLeftBag(order)) ? 'Completed' : 'Error';
}

type Search = {
  userId: number;
  /** The order that is to be paid now; none when the platform makes no new one. */
  orderId?: number;
};

/**
 * Ask before a payment starts, and when no order can be created. Gives a payment that went through after all. It fails
 * when the platform can't tell: then nothing may be charged.
 */
export async function findPaymentThatWentThrough({
  userId,
  orderId,
}: Search): Promise<UnsettledPayment | undefined> {
  for (const payment of getStoreState().unsettledPayments) {
    if (payment.userId !== userId) continue;
    // A new order was made of the bag: what is in it has not been paid, whatever became of the older charge.
    const isOutdated =
      payment.chargeId === undefined && orderId !== undefined && payment.order.id !== orderId;
    const outcome = isOutdated ? 'Error' : await readOutcome(payment);
    // The page that the shopper has left may still be open.
    if (outcome !== 'Processing') settlePayment(payment.order.id);
    if (outcome === 'Completed') return payment;
  }
  return undefined;
}

/**
 * Charges an order of the bag, once. Without an answer nobody knows whether it was paid: the bag then tells. It fails
 * when the order was not paid, and when the platform can't tell.
 */
export async function chargeOrder(payment: UnsettledPayment, caller: string): Promise<CheckoutCharge> {
  const { order, userId } = payment;
  noteUnsettledPayment(payment);
  try {
    const charge = await postChargeCheckout(order.id, caller);
    if (charge.status === 'Processing' && charge.redirectUrl) {
      noteUnsettledPayment({ ...payment, chargeId: charge.id });
    } else {
      settlePayment(order.id);
    }
    return charge;
  } catch (error) {
    if (!isOutcomeUnknown(error)) settlePayment(order.id);
    else if (await findPaymentThatWentThrough({ userId, orderId: order.id })) {
      return { id: '', status: 'Completed' };
    }
    throw error;
  }
}
