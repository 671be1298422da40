import { constants } from '@/api/constants';
import { getRefusal, hasNoAnswer, isBusy, isOutcomeUnknown, isUnjudged } from '@/api/errors/failureKinds';
import type { Send } from '@/api/request';
import { SilenceError } from '@/api/unlessSilent';
import { errorTexts } from '@/localization/texts/errorTexts';
import { SheetClosedError } from '@/platform/paymentRequest/SheetClosedError';
import { rememberMember } from '@/session/signedInMember';
import { getRegisteredProfile } from '@/session/slices/profile';
import { getStoreState, untilStateIsKept } from '@/store/getStore';
import { withTimeLimit } from '@/utils/withTimeLimit';

import { deleteAllInstruments } from '../instruments';
import { getPaymentIntentIdFromCheckout } from '../order';
import type { CheckoutCharge, CheckoutResponse } from '../order';
import { isOutdatedByNow } from '../orderedBag';
import { isOrderPaid, postChargeCheckout } from '../orderRequests';
import { isCard, isWallet } from '../paymentMethods';
import { LONGEST_CHARGE, waitForState } from './askPlatform';
import { closeAbandonedPayments, inPaymentTurn, settleEarlierPayments } from './earlierPayments';
import { findKeptPayment, forgetPayment, keepPayment, notePayment, noteThanks } from './keptPayments';
import type { KeptPayment, Payment } from './keptPayments';
import { PaymentError } from './PaymentError';
import type { FailureReason } from './PaymentError';
import { sendAs } from './sendAs';

export type PaymentResult =
  /** Perhaps by an earlier payment that turned out to have succeeded. Nothing was charged then. */
  | { kind: 'placed'; payment: Payment }
  /** The shopper has to pay on the page of a provider or a bank. */
  | { kind: 'redirected'; payment: KeptPayment; charge: CheckoutCharge }
  /** Nothing was charged, and there is nothing to tell: the shopper has closed the sheet, say, or the bag has changed. */
  | { kind: 'closed' }
  | PaymentFailure;
export type PaymentFailure = { kind: 'failed'; reason: FailureReason; error: unknown };

/** What to tell of a failed payment, unless the payment method is to blame. */
export const explainFailure = ({ reason, error }: PaymentFailure): string | undefined =>
  reason === 'unreachable' || reason === 'unanswered'
    ? errorTexts.shopUnreachable
    : getRefusal(error)?.message;

export type Attempt = {
  order: CheckoutResponse;
  /** The instrument with which it is paid, if it has that already. */
  keepId?: string;
  /** Asks the shopper to agree in the phone's own sheet. */
  ask?: () => Promise<void>;
  /** Gives the order its instrument. Returns the payment as it is going to be charged. */
  attach: () => Promise<Payment>;
  /** Names the screen in crash reports. */
  caller: string;
};

/** How long, in ms, a charge waits until it has been noted on the device. */
const LONGEST_WRITE = 1000;
/** How long, in ms, the last question after a charge without an answer waits for its own. */
const LAST_ANSWER = 5000;

/** The platform writes to members at the address of their account, whatever the form says. */
function withAccountEmail(payment: Payment): Payment {
  const member = getRegisteredProfile(getStoreState().user);
  return member?.id === payment.userId ? { ...payment, email: member.email } : payment;
}

/** The platform hasn't told whether it has carried out a charge. Returns if it has, and throws why not otherwise. */
async function followUnansweredCharge(error: unknown, kept: KeptPayment, send: Send): Promise<void> {
  const asking = waitForState(kept, send);
  const state = await withTimeLimit(asking, LONGEST_CHARGE + LAST_ANSWER, () => 'unknown');
  if (state === 'paid') return;
  if (state === 'unpaid') forgetPayment(kept.order.id);
  if (getRefusal(error)) throw new PaymentError('refused', error);
  throw new PaymentError(state === 'unknown' ? 'unanswered' : 'unreachable', error);
}

/** Sends a charge, once. The payment is kept from before, because the app may be closed at any time. */
async function charge(payment: Payment, caller: string): Promise<PaymentResult> {
  const { order, userId, paidWith } = payment;
  const isGuest = getStoreState().user.ovcProfile.guest?.id === userId;
  const send = await sendAs({ userId, isGuest });
  if (!send) throw new Error('The shopper who pays has logged out');

  const earlier = findKeptPayment(order.id);
  /** `longest`: for how many ms the platform may still carry out the charge without an answer. */
  const keep = (longest: number, chargeId = ''): KeptPayment => {
    // A wallet takes money on its provider's page alone, which can't open without the answer.
    const end = longest > 0 && !isWallet(paidWith.method) ? Date.now() + longest : 0;
    const unansweredUntil = Math.max(end, earlier?.unansweredUntil ?? 0);
    const kept = { ...payment, isGuest, chargeId, unansweredUntil, thankedAt: 0 };
    keepPayment(kept);
    return kept;
  };

  keep(constants.timeout + LONGEST_CHARGE);
  // A device that is slow to write delays the purchase only briefly.
  await withTimeLimit(untilStateIsKept(), LONGEST_WRITE, () => undefined);
  const answer = await postChargeCheckout(order.id, caller, send).catch((error: unknown) => {
    // The charge before this one was carried out in the meantime.
    if (earlier?.unansweredUntil && isOrderPaid(error)) return undefined;
    if (isOutcomeUnknown(error)) {
      // A platform that gives its reason isn't working on the charge any more.
      return followUnansweredCharge(error, keep(getRefusal(error) ? 0 : LONGEST_CHARGE), send);
    }
    if (earlier?.unansweredUntil) keepPayment(earlier);
    else forgetPayment(order.id);
    throw new PaymentError(isUnjudged(error) ? 'unreachable' : 'refused', error);
  });
  if (answer) {
    const { id, status, redirectUrl } = answer;
    const kept = keep(0, id);
    if (status === 'Processing' && redirectUrl && paidWith.method !== 'ApplePay') {
      return { kind: 'redirected', payment: kept, charge: answer };
    }
    // Only cards need neither the page of a provider nor this answer.
    if (status !== 'Completed' && !isCard(paidWith.method)) throw new PaymentError('refused');
  }
  noteThanks(order.id);
  return { kind: 'placed', payment };
}

async function findPaidBefore(order: CheckoutResponse): Promise<PaymentResult | undefined> {
  const payment = await settleEarlierPayments(order);
  return payment && { kind: 'placed', payment };
}

async function attachAndCharge(
  { order, keepId, ask, attach, caller }: Attempt,
  isOver: () => boolean,
): Promise<PaymentResult> {
  const paymentIntentId = getPaymentIntentIdFromCheckout(order);
  const clearing = deleteAllInstruments({ paymentIntentId, keepId });
  // Otherwise it would take away what the next attempt attaches.
  await ask?.().finally(() => clearing);
  const [failure] = await clearing;
  if (failure instanceof SilenceError) throw failure;
  const payment = withAccountEmail(await attach());
  // The same shopper may have paid on another device a moment ago, or an earlier charge may just have emptied the bag.
  if (await isOutdatedByNow(order)) return (await findPaidBefore(order)) ?? { kind: 'closed' };
  closeAbandonedPayments();
  if (isOver()) throw new PaymentError('unreachable');
  return charge(payment, caller);
}

/** Pays an order. It never throws, and never charges while another payment for the same products may succeed. */
export function payOrder(attempt: Attempt): Promise<PaymentResult> {
  const { order } = attempt;
  notePayment(order.id);
  return inPaymentTurn(async isOver => {
    const isSameMember = rememberMember();
    try {
      return (await findPaidBefore(order)) ?? (await attachAndCharge(attempt, isOver));
    } catch (error) {
      if (error instanceof SheetClosedError) return { kind: 'closed' };
      const isKnown = error instanceof PaymentError;
      const cause = (isKnown && error.cause) || error;
      // Whose login has ended on the way is told that, and not how the platform answers to strangers.
      if (!isKnown && !isSameMember()) return { kind: 'closed' };
      const reason = isKnown ? error.reason : hasNoAnswer(error) || isBusy(error) ? 'unreachable' : 'other';
      return { kind: 'failed', reason, error: cause };
    }
  });
}
