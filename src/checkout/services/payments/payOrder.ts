import { getRefusal, hasNoAnswer, isOutcomeUnknown, isUnjudged } from '@/api/errors/failureKinds';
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
import { isOrderPaid, LONGEST_CHARGE, postChargeCheckout } from '../orderRequests';
import { isCard, isWallet } from '../paymentMethods';
import { waitForState } from './askPlatform';
import {
  closeAbandonedPayments,
  endLookForMissedPayment,
  inPaymentTurn,
  settleEarlierPayments,
} from './earlierPayments';
import { findKeptPayment, forgetPayment, keepPayment, notePayment, noteThanks } from './keptPayments';
import type { KeptPayment, Payment } from './keptPayments';
import { PaymentError } from './PaymentError';
import type { FailureReason } from './PaymentError';
import { sendAs } from './sendAs';

export type PaymentResult =
  /** "placedBefore": an earlier payment turned out to have succeeded, so nothing was charged. */
  | { kind: 'placed' | 'placedBefore'; payment: Payment }
  /** The shopper has to pay on the page of a provider or a bank. */
  | { kind: 'redirected'; payment: Payment; charge: CheckoutCharge }
  /** Nothing was charged, and there is nothing to tell: the shopper has closed the sheet, say, or the bag has changed. */
  | { kind: 'closed' }
  | PaymentFailure;
export type PaymentFailure = { kind: 'failed'; reason: FailureReason; error: unknown };

/** The payment for which the shopper is thanked, if there is one. */
export const getPaid = (result: PaymentResult): Payment | undefined =>
  result.kind === 'placed' || result.kind === 'placedBefore' ? result.payment : undefined;

/** What to tell of a failed payment, unless the payment method is to blame. */
export const explainFailure = ({ reason, error }: PaymentFailure): string | undefined =>
  reason === 'unreachable' || reason === 'unanswered'
    ? errorTexts.shopUnreachable
    : getRefusal(error)?.message;

export type Attempt = {
  order: CheckoutResponse;
  /** It was created for this payment, so it has no instruments of earlier attempts. */
  isNew?: boolean;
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

/**
 * Sends a charge. Until the platform has answered it, it counts as one that may still be carried out, also if the app is
 * closed meanwhile. Undefined if nothing was charged and the platform hasn't refused it either: its answer got lost, say.
 */
async function charge(payment: Payment, caller: string): Promise<PaymentResult | undefined> {
  const { order, userId, paidWith } = payment;
  const earlier = findKeptPayment(order.id);
  const unansweredBefore = earlier?.unansweredUntil ?? 0;
  // A wallet takes money on its provider's page alone, which can't open without the answer.
  const getEnd = (longest: number) => (isWallet(paidWith.method) ? unansweredBefore : Date.now() + longest);
  const kept: KeptPayment = {
    ...payment,
    isGuest: getStoreState().user.ovcProfile.guest?.id === userId,
    chargeId: '',
    unansweredUntil: getEnd(2 * LONGEST_CHARGE),
    thankedAt: 0,
  };
  const send = await sendAs(kept);
  if (!send) throw new Error('The shopper who pays has logged out');
  keepPayment(kept);
  // The app may be closed at any time. A device that is slow to write delays the purchase only briefly.
  await withTimeLimit(untilStateIsKept(), LONGEST_WRITE, () => undefined);

  let answer: CheckoutCharge;
  try {
    answer = await postChargeCheckout(order.id, caller, send);
  } catch (error) {
    if (!isOutcomeUnknown(error)) {
      // An earlier charge without an answer may still be carried out.
      if (earlier && unansweredBefore) keepPayment(earlier);
      else forgetPayment(order.id);
      if (isUnjudged(error)) return undefined;
      throw new PaymentError('refused', error);
    }
    const unanswered = { ...kept, unansweredUntil: getEnd(LONGEST_CHARGE) };
    keepPayment(unanswered);
    const asking = waitForState(unanswered, send);
    const state = await withTimeLimit(asking, LONGEST_CHARGE + LAST_ANSWER, () => 'unknown');
    if (state === 'unknown') throw new PaymentError('unanswered');
    if (state === 'unpaid') forgetPayment(order.id);
    if (state !== 'paid') return undefined;
    noteThanks(order.id);
    return { kind: 'placed', payment };
  }

  const { id: chargeId, status, redirectUrl } = answer;
  keepPayment({ ...kept, chargeId, unansweredUntil: unansweredBefore });
  if (status === 'Processing' && redirectUrl && paidWith.method !== 'ApplePay') {
    return { kind: 'redirected', payment, charge: answer };
  }
  // Only cards need neither the page of a provider nor this answer.
  if (status !== 'Completed' && !isCard(paidWith.method)) throw new PaymentError('refused');
  noteThanks(order.id);
  return { kind: 'placed', payment };
}

/** Pays an order. It never throws, and never charges while another payment for the same products may succeed. */
export function payOrder({ order, isNew, keepId, ask, attach, caller }: Attempt): Promise<PaymentResult> {
  notePayment(order.id);
  endLookForMissedPayment();
  return inPaymentTurn(async isOver => {
    const attemptBefore = findKeptPayment(order.id);
    const isSameMember = rememberMember();
    let clearing: Promise<unknown> | undefined;
    try {
      const findEarlier = async (): Promise<PaymentResult | undefined> => {
        const earlier = await settleEarlierPayments(order);
        return earlier && { kind: 'placedBefore', payment: earlier };
      };
      const findObstacle = async (): Promise<PaymentResult | undefined> =>
        // An earlier charge may just have emptied the bag.
        (await isOutdatedByNow(order)) ? ((await findEarlier()) ?? { kind: 'closed' }) : undefined;

      const paidBefore = await findEarlier();
      if (paidBefore) return paidBefore;
      const paymentIntentId = getPaymentIntentIdFromCheckout(order);
      if (!isNew) clearing = deleteAllInstruments({ paymentIntentId, keepId });
      await ask?.();
      const obstacle = await findObstacle();
      if (obstacle) return obstacle;
      closeAbandonedPayments();
      await clearing;
      const payment = withAccountEmail(await attach());
      const chargeUnlessOutdated = async () =>
        // Right before the charge, the same shopper may have paid on another device, or in another browser tab.
        (await findObstacle()) ?? (isOver() ? undefined : await charge(payment, caller));
      let result = await chargeUnlessOutdated();
      // As by another press, for which a phone's own sheet wouldn't wait.
      if (!result && !ask) result = await chargeUnlessOutdated();
      if (!result) throw new PaymentError('unreachable');
      return result;
    } catch (error) {
      if (error instanceof SheetClosedError) return { kind: 'closed' };
      const isKnown = error instanceof PaymentError;
      const cause = (isKnown && error.cause) || error;
      const chargedBefore = attemptBefore ?? findKeptPayment(order.id);
      // The charge before this one was carried out in the meantime.
      if (chargedBefore && isOrderPaid(cause)) {
        keepPayment(chargedBefore);
        noteThanks(order.id);
        return { kind: 'placedBefore', payment: chargedBefore };
      }
      // Whose login has ended on the way is told that, and not how the platform answers to strangers.
      if (!isKnown && !isSameMember()) return { kind: 'closed' };
      const reason = isKnown ? error.reason : hasNoAnswer(error) ? 'unreachable' : 'other';
      return { kind: 'failed', reason, error: cause };
    } finally {
      // It would take away what the next attempt attaches.
      await clearing;
    }
  });
}
