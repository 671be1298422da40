import { doFetchBagDetails } from '@/bag/operations';
import { getBagItems, getIsBagKnown } from '@/bag/slice';
import { turns } from '@/platform/turns';
import { getStore, getStoreState, untilStateIsShared } from '@/store/getStore';
import { pause } from '@/utils/pause';

import type { CheckoutResponse } from '../order';
import { isWallet } from '../paymentMethods';
import { closePayment, getPaymentState, readCharge } from './askPlatform';
import { findKeptPayment, forgetPayment, getKeptPayments, noteThanks } from './keptPayments';
import type { KeptPayment, Payment } from './keptPayments';
import { PaymentError } from './PaymentError';
import { sendAs } from './sendAs';

/**
 * One payment at a time, in all browser tabs. Nobody looks for missed ones meanwhile. Each begins with what the one before
 * has noted.
 */
export const inPaymentTurn = <Result>(work: (isOver: () => boolean) => Promise<Result>) =>
  turns.inTurn('payment', async isOver => {
    await untilStateIsShared();
    const result = await work(isOver);
    await untilStateIsShared();
    return result;
  });

/** How long, in ms, thanks may take to be read. After that they count as never seen. */
const LONGEST_THANKS = 3000;
const isBeingThankedFor = ({ thankedAt }: KeptPayment) => Math.abs(Date.now() - thankedAt) < LONGEST_THANKS;

/**
 * Finds a payment that has succeeded without the shopper knowing. Call it at the start, when the network returns, and
 * when the bag turns out empty.
 */
export async function findMissedPayment(): Promise<Payment | undefined> {
  // Nobody reads thanks in the background. They may be open right now, here or in another browser tab.
  while (getStoreState().appState === 'background' || getKeptPayments().some(isBeingThankedFor))
    await pause(500);
  return inPaymentTurn(async () => {
    const answers = getKeptPayments().map(async payment => ({
      payment,
      state: await getPaymentState(payment),
    }));
    const asked = await Promise.all(answers);
    asked.forEach(({ payment, state }) => state === 'unpaid' && forgetPayment(payment.order.id));
    // The newest comes first, since its provider's page may still be open.
    const missed = asked.findLast(({ payment, state }) => {
      const current = findKeptPayment(payment.order.id);
      return state === 'paid' && current && !isBeingThankedFor(current);
    });
    if (missed) noteThanks(missed.payment.order.id);
    return missed?.payment;
  });
}

/**
 * For an order that can't be made or changed. It may have been paid; otherwise the bag is read, which tells more: it was
 * bought on another phone, say, or something has sold out.
 */
export async function explainRefusedOrder(): Promise<Payment | undefined> {
  const payment = await findMissedPayment();
  if (!payment) await getStore().dispatch(doFetchBagDetails());
  return payment;
}

/** Whether the order has one of these products. */
export const hasAnyOf = (lines: { productId: number }[], { checkoutOrder }: CheckoutResponse) =>
  checkoutOrder.items.some(({ productId }) => lines.some(line => line.productId === productId));

/**
 * Closes earlier orders with the same products before an order is charged, so that nobody pays twice. Returns one that
 * has been paid after all. It throws when that can't be found out: nothing may be charged then.
 */
export async function settleEarlierPayments(order: CheckoutResponse): Promise<Payment | undefined> {
  for (const payment of getKeptPayments()) {
    if (!hasAnyOf(order.checkoutOrder.items, payment.order)) continue;
    const { id } = payment.order;
    // The same order can be charged again: it can't be paid twice.
    const isSame = id === order.id;
    const state = await (isSame ? getPaymentState(payment) : closePayment(payment));
    if (state === 'paid') {
      noteThanks(id);
      return payment;
    }
    if (state === 'unpaid') forgetPayment(id);
    if (state === 'unknown' && !isSame) throw new PaymentError('unreachable');
  }
  return undefined;
}

/**
 * Closes earlier wallet payments for what has left the bag since, so that it can't be paid on a page that was left. That
 * goes on in the background, and one that has been paid stays.
 */
export function closeAbandonedPayments(): void {
  const state = getStoreState();
  if (!getIsBagKnown(state)) return;
  const abandoned = getKeptPayments().filter(
    ({ paidWith, order }) => isWallet(paidWith.method) && !hasAnyOf(getBagItems(state.bag), order),
  );
  abandoned.forEach(async payment => {
    if ((await closePayment(payment)) === 'unpaid') forgetPayment(payment.order.id);
  });
}

/** How long, in ms, the platform may wait for a provider's word that the shopper has paid. */
const LONGEST_NEWS = 10000;

/**
 * Finds out how a payment stands after its provider's page was closed, and keeps or forgets it accordingly. It throws when
 * nobody can tell. `isFinished`: the page has ended by itself, so there is soon more to know than "open".
 */
export async function settleCharge(payment: KeptPayment, isFinished = false) {
  const send = await sendAs(payment);
  if (!send) throw new PaymentError('unanswered');
  const end = Date.now() + LONGEST_NEWS;
  let charge = await readCharge(payment, send);
  while (isFinished && charge.state === 'open' && Date.now() < end) {
    await pause(1000);
    charge = await readCharge(payment, send);
  }
  if (charge.state === 'unknown') throw new PaymentError('unanswered');
  if (charge.state === 'paid') noteThanks(payment.order.id);
  if (charge.state === 'unpaid') forgetPayment(payment.order.id);
  return charge;
}
