/**
 * Why an order was not paid. "unanswered": it is unknown whether an earlier charge has been carried out. "refused": the
 * payment was declined. "unreachable": the shop didn't answer before anything was charged. The others concern the Apple Pay
 * sheet.
 */
export type FailureReason =
  'unanswered' | 'refused' | 'unreachable' | 'noApplePay' | 'postOfficeBox' | 'otherRegion' | 'other';

export class PaymentError extends Error {
  readonly name = 'PaymentError';
  constructor(
    readonly reason: FailureReason,
    /** The error behind it, which says more. */
    readonly cause?: unknown,
  ) {
    super(reason);
  }
}
