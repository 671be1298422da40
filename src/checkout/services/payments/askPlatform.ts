import { isGone, isGuestUnknown, isJudged } from '@/api/errors/failureKinds';
import type { Send } from '@/api/request';
import { unlessSilent } from '@/api/unlessSilent';
import { pause } from '@/utils/pause';

import { deleteAllInstruments } from '../instruments';
import { getPaymentIntentIdFromCheckout } from '../order';
import { askForOrder, fetchCheckoutCharges, isOrderPaid, isOrderUnknown } from '../orderRequests';
import { isUnderWay } from './keptPayments';
import type { KeptPayment } from './keptPayments';
import { isPresent, sendAs } from './sendAs';

/** "open": not paid, but the platform may still carry out a charge, or the shopper may pay on a provider's page. */
export type PaymentState = 'paid' | 'unpaid' | 'open' | 'unknown';

const CHARGE_STATES = { Completed: 'paid', Error: 'unpaid', Processing: 'open' } as const;

async function readOrderState(orderId: number, send: Send): Promise<PaymentState> {
  try {
    await askForOrder(orderId, send);
    return 'open';
  } catch (error) {
    if (isOrderPaid(error)) return 'paid';
    if (isOrderUnknown(error) || isGone(error)) return 'unpaid';
    return isJudged(error) ? 'open' : 'unknown';
  }
}

/**
 * Whether an order was paid, and otherwise the page where that may still be done. Its charge tells, unless the platform
 * doesn't know that, or never answered another one: then the order itself does.
 */
export async function readCharge(
  { order, chargeId, unansweredUntil }: KeptPayment,
  send: Send,
): Promise<{ state: PaymentState; redirectUrl?: string }> {
  if (!chargeId) return { state: await readOrderState(order.id, send) };
  try {
    const { status, redirectUrl } = await fetchCheckoutCharges(order.id, chargeId, send);
    if (status === 'Completed' || !unansweredUntil) return { state: CHARGE_STATES[status], redirectUrl };
  } catch (error) {
    if (!isJudged(error)) return { state: 'unknown' };
  }
  return { state: await readOrderState(order.id, send) };
}

const readState = async (payment: KeptPayment, send: Send) => (await readCharge(payment, send)).state;

/** How long, in ms, the platform may be busy with a charge after the connection has broken. */
export const LONGEST_CHARGE = 30000;
/** In ms. */
const PAUSE = 1500;

/** Asks until the platform can't be working on an unanswered charge any more. */
export async function waitForState(payment: KeptPayment, send: Send): Promise<PaymentState> {
  const end = Math.min(payment.unansweredUntil, Date.now() + LONGEST_CHARGE);
  for (;;) {
    const state = await readState(payment, send);
    if (state === 'paid' || state === 'unpaid' || Date.now() >= end) return state;
    await pause(PAUSE);
  }
}

/**
 * Makes sure that an order can't be paid any more, unless it has been. "open" if the platform doesn't take its payment method
 * back: that is no reason to refuse the next payment, since the page on which it could be used was left.
 */
async function close(payment: KeptPayment, send: Send): Promise<PaymentState> {
  const state = await waitForState(payment, send);
  if (state === 'paid' || state === 'unpaid') return state;
  const paymentIntentId = getPaymentIntentIdFromCheckout(payment.order);
  const failures = await deleteAllInstruments({ paymentIntentId }, send);
  const lastState = await readState(payment, send);
  if (lastState !== 'open') return lastState;
  if (failures.length === 0) return 'unpaid';
  return failures.every(isJudged) && !isUnderWay(payment) ? 'open' : 'unknown';
}

/**
 * Asks as the shopper who pays. Undefined for members who are logged out: their orders are nobody else's business, so
 * that waits for their next login.
 */
async function askAsPayer(payment: KeptPayment, ask: typeof readState): Promise<PaymentState | undefined> {
  if (!payment.isGuest && !isPresent(payment)) return undefined;
  try {
    const send = await sendAs(payment);
    return send && (await ask(payment, send));
  } catch (error) {
    // The orders of a guest that the platform has forgotten are out of everybody's reach.
    return payment.isGuest && isGuestUnknown(error) ? 'unpaid' : 'unknown';
  }
}

const unknown = () => 'unknown' as const;

/** These two may hold up the next payment, so they don't wait for a platform that is silent. */
export const getPaymentState = (payment: KeptPayment) =>
  unlessSilent(askAsPayer(payment, readState)).catch(unknown);
export const closePayment = (payment: KeptPayment) => unlessSilent(askAsPayer(payment, close)).catch(unknown);
