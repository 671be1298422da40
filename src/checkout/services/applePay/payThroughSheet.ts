import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import type { AuthorizedPayment, PaymentRequest } from '@/platform/paymentRequest/types';

import { getPaymentDetails, postAndVerifyPaymentInstrument } from '../instruments';
import type { CheckoutResponse } from '../order';
import type { Payment } from '../payments/keptPayments';
import { PaymentError } from '../payments/PaymentError';
import type { FailureReason } from '../payments/PaymentError';
import { payOrder } from '../payments/payOrder';
import type { Attempt, PaymentResult } from '../payments/payOrder';

type SheetAttempt = Omit<Attempt, 'keepId' | 'ask' | 'attach'> & {
  /** Gives the order the instrument that the shopper has authorised. */
  attach: (authorized: AuthorizedPayment) => Promise<Payment>;
};

export type ApplePayOrder = {
  order: CheckoutResponse;
  userId: number;
  /** Receives the e-mails about the order. */
  email: string;
  billingEmail: string;
};

/** Gives an order what the shopper has authorised. */
export async function attachApplePay(
  { order, userId, email, billingEmail }: ApplePayOrder,
  token: unknown,
): Promise<Payment> {
  const details = getPaymentDetails({ order, userId, billingEmail });
  const instrument = await postAndVerifyPaymentInstrument({
    ...details,
    paymentMethodCode: 'ApplePay',
    token,
  });
  return { order, userId, email, paidWith: { method: 'ApplePay', instrument } };
}

/** After these the sheet says that the payment has failed. Others concern the order, so it only closes. */
const FAILED_CHARGES: FailureReason[] = ['refused', 'unanswered'];
/** The shopper can help it. */
const UNREPORTED: FailureReason[] = ['noApplePay', 'postOfficeBox', 'otherRegion'];

/** Pays an order through the Apple Pay sheet, and tells the sheet how that ended. */
export async function payThroughSheet(
  sheet: PaymentRequest,
  { attach, ...attempt }: SheetAttempt,
): Promise<PaymentResult> {
  let authorized: AuthorizedPayment;
  const result = await payOrder({
    ...attempt,
    async ask() {
      if (!(await sheet.canMakePayment())) throw new PaymentError('noApplePay');
      authorized = await sheet.show();
    },
    attach: () => attach(authorized),
  });
  if (result.kind === 'placed') await sheet.complete('success');
  // The bag has changed since the order was made.
  if (result.kind === 'closed') await sheet.abort();
  if (result.kind !== 'failed') return result;

  const { reason, error } = result;
  await (FAILED_CHARGES.includes(reason) ? sheet.complete('fail') : sheet.abort());
  if (!UNREPORTED.includes(reason)) bugsnagHandleError({ error, customMessage: attempt.caller });
  return result;
}
