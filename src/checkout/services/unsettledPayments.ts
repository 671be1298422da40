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
import { pause } from '@/utils/pause';
import { withTimeLimit } from '@/utils/withTimeLimit';

import { instrumentShape, isWallet } from './instruments';
import { checkoutShape, paymentTokenShape } from './order';
import type { CheckoutCharge, CheckoutResponse } from './order';
import { fetchCheckoutCharges, postChargeCheckout } from './orderRequests';

/**
 * A payment whose outcome the shopper hasn't seen yet: the provider's page was left, the app was closed, or the
 * platform's answer was lost. It is checked before another charge, so that nobody pays twice, and at every start, so
 * that every paid order gets its confirmation.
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
  /** Missing until the platform has answered the charge. */
  chargeId: maybe(text),
  /** Time at which the charge was sent; 0 when it is certainly no longer in progress. */
  chargedAt: orElse(number, 0),
  /** Time at which a confirmation was opened for it, in this browser tab or another; 0 for never. */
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

/** Limits the requests that are needed to check all of them. */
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
    // The outcome of an unanswered charge is read from the bag, which works only until the shopper changes it.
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

/** Forgets a payment: the shopper has seen its confirmation, or nothing was paid. */
export const settlePayment = (orderId: number) => void getStore().dispatch(doSettlePayment(orderId));

function noteOutcome(orderId: number, outcome: CheckoutCharge['status']): void {
  if (outcome === 'Error') settlePayment(orderId);
  if (outcome === 'Completed') getStore().dispatch(doConfirmPayment({ orderId, confirmedAt: Date.now() }));
}

/** Reads the outcome of a payment after its provider's page was closed. */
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

/** How long, in ms, a confirmation may take to settle its payment. After that it counts as never seen. */
const LONGEST_CONFIRMATION = 3000;
const isBeingConfirmed = ({ confirmedAt }: UnsettledPayment) =>
  Math.abs(Date.now() - confirmedAt) < LONGEST_CONFIRMATION;

/** How long, in ms, the platform may still be working on a charge whose answer was lost. */
const LONGEST_CHARGE = 30000;
const PAUSE = 1500;

/** How long, in ms, a charge waits until it has been noted on the device. */
const LONGEST_WRITE = 1000;

async function readOutcome({ order, paidWith, chargeId, chargedAt }: UnsettledPayment) {
  if (chargeId !== undefined) return (await fetchCheckoutCharges(order.id, chargeId)).status;
  // Without an answer the provider's page was never opened, so nothing can have been paid.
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
  // Waits only for charges that the platform itself completes: a provider's page can stay open for ever.
  if (outcome !== 'Processing' || payment.chargeId !== undefined) return outcome;
  await pause(PAUSE);
  return waitForOutcome(payment);
}

type Search = {
  userId: number;
  /** The order that is about to be paid. Only payments for the same products are checked then. */
  order?: CheckoutResponse;
};

/**
 * Finds an earlier payment that succeeded without the shopper knowing. Call it before a payment starts, when no order
 * can be created, and when the bag is empty. It throws when the platform can't be asked: nothing may be charged then.
 */
export async function findPaymentThatWentThrough({
  userId,
  order,
}: Search): Promise<UnsettledPayment | undefined> {
  // A confirmation may be open right now, here or in another browser tab.
  while (!order && getStoreState().unsettledPayments.some(isBeingConfirmed)) await pause(500);
  for (const payment of getStoreState().unsettledPayments) {
    if (payment.userId !== userId || (order && !haveCommonLines(payment.order, order))) continue;
    const outcome = await (order ? waitForOutcome(payment) : readOutcome(payment));
    const isNews = getStoreState().unsettledPayments.some(
      current => current.order.id === payment.order.id && !isBeingConfirmed(current),
    );
    noteOutcome(payment.order.id, outcome);
    // Two callers may find the same payment, but only one confirmation is shown. A caller that is about to charge
    // always gets it, so that it doesn't charge again.
    if (outcome === 'Completed' && (isNews || order)) return payment;
  }
  return undefined;
}

/**
 * Charges an order that was made from the bag. When the answer is lost, the bag shows whether the order was paid. It
 * throws when the order was not paid, and when that can't be found out.
 */
export async function chargeOrder(payment: Payment, caller: string): Promise<CheckoutCharge> {
  const { order, userId } = payment;
  note(payment, { chargedAt: Date.now() });
  // The note must be on the device before the charge is sent, since the app may be closed at any time. A device that is
  // slow to write delays the purchase only briefly.
  await withTimeLimit(untilStateIsKept(), LONGEST_WRITE, () => undefined);
  try {
    const charge = await postChargeCheckout(order.id, caller);
    noteCharge(payment, charge);
    return charge;
  } catch (error) {
    if (!isOutcomeUnknown(error)) {
      settlePayment(order.id);
      throw error;
    }
    // Any HTTP answer means that the platform has stopped working on the charge.
    if (getStatus(error) !== 0) note(payment);
    if (await findPaymentThatWentThrough({ userId, order })) return { id: '', status: 'Completed' };
    throw error;
  }
}
