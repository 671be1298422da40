import { isOutcomeUnknown } from '@/api/errors/failureKinds';
import { list, maybe, number, orElse, record, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';
import { fetchBagDetails } from '@/bag/requests';
import { doDeleteBagItemSuccess, doPatchBagItemSuccess } from '@/bag/slice';
import { getValueOfBagItemAttribute } from '@/catalog/model/sizes';
import type { CheckoutLine } from '@/catalog/model/types';
import { getStatus } from '@/platform/http';
import { getBagId } from '@/session/slices/profile';
import { getStore, getStoreState, untilStateIsKept } from '@/store/getStore';
import { createAction, createReducer, on } from '@/store/slice';

import { instrumentShape, isWallet } from './instruments';
import { checkoutShape, paymentTokenShape } from './order';
import type { CheckoutCharge, CheckoutResponse } from './order';
import { fetchCheckoutCharges, postChargeCheckout } from './orderRequests';

/**
 * A payment of which the shopper doesn't know yet how it ended: the provider's page was left, the app was closed, an
 * answer was lost. It is looked into before anything else is charged, so that nobody pays twice, and at every start, so
 * that nobody pays without being thanked.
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
  /** When the platform may have begun to charge it. */
  chargedAt: orElse(number, 0),
  /** When its confirmation began to open, in this window or in another. */
  confirmedAt: orElse(number, 0),
});
export type UnsettledPayment = ValueOf<typeof unsettledPaymentShape>;
type Progress = Pick<UnsettledPayment, 'chargeId' | 'chargedAt' | 'confirmedAt'>;
export type Payment = Omit<UnsettledPayment, keyof Progress>;

declare module '@/store/rootState' {
  interface RootState {
    unsettledPayments: UnsettledPayment[];
  }
}

export const unsettledPaymentsTransform = list(unsettledPaymentShape);

const doNotePayment = createAction<UnsettledPayment>('UNSETTLED_PAYMENTS/NOTE');
const doConfirmPayment = createAction<{ orderId: number; confirmedAt: number }>('UNSETTLED_PAYMENTS/CONFIRM');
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
    on(doConfirmPayment, (payments, { orderId, confirmedAt }) =>
      payments.map(payment => (payment.order.id === orderId ? { ...payment, confirmedAt } : payment)),
    ),
    on(doSettlePayment, without),
    // The bag tells no more of a charge without an answer once the shopper has taken something out.
    on([doDeleteBagItemSuccess, doPatchBagItemSuccess], payments =>
      payments.filter(({ chargeId }) => chargeId !== undefined),
    ),
  ],
);

const note = (payment: Payment, progress: Partial<Progress> = {}) =>
  void getStore().dispatch(doNotePayment({ ...payment, chargedAt: 0, confirmedAt: 0, ...progress }));

/** The platform has answered the charge. */
export const noteCharge = (payment: Payment, { id: chargeId, status }: CheckoutCharge) =>
  note(payment, { chargeId, confirmedAt: status === 'Completed' ? Date.now() : 0 });

/** The shopper has seen that it went through, or nothing was paid. */
export const settlePayment = (orderId: number) => void getStore().dispatch(doSettlePayment(orderId));

function noteOutcome(orderId: number, outcome: CheckoutCharge['status']): void {
  if (outcome === 'Error') settlePayment(orderId);
  if (outcome === 'Completed') getStore().dispatch(doConfirmPayment({ orderId, confirmedAt: Date.now() }));
}

/** How a payment stands whose page was open. */
export async function readCharge(orderId: number, chargeId: string): Promise<CheckoutCharge> {
  const charge = await fetchCheckoutCharges(orderId, chargeId);
  noteOutcome(orderId, charge.status);
  return charge;
}

const isSameOffer = (a: Pick<CheckoutLine, 'productId' | 'merchantId' | 'attributes'>, b: typeof a) =>
  a.productId === b.productId &&
  a.merchantId === b.merchantId &&
  getValueOfBagItemAttribute(a, 'Size') === getValueOfBagItemAttribute(b, 'Size');

const haveCommonLines = (a: CheckoutResponse, b: CheckoutResponse) =>
  a.checkoutOrder.items.some(line => b.checkoutOrder.items.some(other => isSameOffer(line, other)));

/** The platform takes the lines of a paid order out of the bag. */
async function haveLinesLeftBag({ checkoutOrder }: CheckoutResponse): Promise<boolean> {
  const { items } = await fetchBagDetails(getBagId(getStoreState().user));
  return !checkoutOrder.items.some(ordered => items.some(line => isSameOffer(ordered, line)));
}

/** A confirmation that has not settled its payment by then was never read. */
const LONGEST_CONFIRMATION = 3000;
const isBeingConfirmed = ({ confirmedAt }: UnsettledPayment) =>
  Math.abs(Date.now() - confirmedAt) < LONGEST_CONFIRMATION;

/** The platform goes on with a charge when the connection is lost, or the app closed. */
const LONGEST_CHARGE = 30000;
const PAUSE = 1500;

const LONGEST_WRITE = 1000;

const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

async function readOutcome({ order, paidWith, chargeId, chargedAt }: UnsettledPayment) {
  if (chargeId !== undefined) return (await fetchCheckoutCharges(order.id, chargeId)).status;
  // The shopper has never seen the page on which to pay.
  if (isWallet(paidWith.method)) return 'Error';
  const isUnderWay = Math.abs(Date.now() - chargedAt) < LONGEST_CHARGE;
  const isPaid = await haveLinesLeftBag(order).catch(error => {
    if (isUnderWay) return false;
    throw error;
  });
  if (isPaid) return 'Completed';
  return isUnderWay ? 'Processing' : 'Error';
}

async function waitForOutcome(payment: UnsettledPayment): Promise<CheckoutCharge['status']> {
  const outcome = await readOutcome(payment);
  // The page of a provider can stay open for ever.
  if (outcome !== 'Processing' || payment.chargeId !== undefined) return outcome;
  await pause(PAUSE);
  return waitForOutcome(payment);
}

type Search = {
  userId: number;
  /** The order that is to be paid now. Payments of other things don't matter to it. */
  order?: CheckoutResponse;
};

/**
 * Ask before a payment starts, when no order can be created, and when the bag is empty. Gives a payment that went
 * through after all. It fails when the platform can't tell: then nothing may be charged.
 */
export async function findPaymentThatWentThrough({
  userId,
  order,
}: Search): Promise<UnsettledPayment | undefined> {
  // The shopper may be reading the thanks at this moment, here or in another window.
  while (!order && getStoreState().unsettledPayments.some(isBeingConfirmed)) await pause(500);
  for (const payment of getStoreState().unsettledPayments) {
    if (payment.userId !== userId || (order && !haveCommonLines(payment.order, order))) continue;
    const outcome = await (order ? waitForOutcome(payment) : readOutcome(payment));
    const isNews = getStoreState().unsettledPayments.some(
      current => current.order.id === payment.order.id && !isBeingConfirmed(current),
    );
    noteOutcome(payment.order.id, outcome);
    // Two may ask at once, and the shopper is thanked once. But nothing is charged on top of it.
    if (outcome === 'Completed' && (isNews || order)) return payment;
  }
  return undefined;
}

/**
 * Charges an order of the bag, once. Without an answer nobody knows whether it was paid: the bag then tells. It fails
 * when the order was not paid, and when the platform can't tell.
 */
export async function chargeOrder(payment: Payment, caller: string): Promise<CheckoutCharge> {
  const { order, userId } = payment;
  note(payment, { chargedAt: Date.now() });
  // The app may be closed as soon as the charge is on its way. But a slow device keeps nobody from buying.
  await Promise.race([untilStateIsKept(), pause(LONGEST_WRITE)]);
  try {
    const charge = await postChargeCheckout(order.id, caller);
    noteCharge(payment, charge);
    return charge;
  } catch (error) {
    if (!isOutcomeUnknown(error)) {
      settlePayment(order.id);
      throw error;
    }
    // With an answer of any kind it is done with the charge.
    if (getStatus(error) !== 0) note(payment);
    if (await findPaymentThatWentThrough({ userId, order })) return { id: '', status: 'Completed' };
    throw error;
  }
}
