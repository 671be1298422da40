/**
 * Why an order was not paid. "unanswered": it is unknown whether its charge has been carried out. "refused": the payment was
 * declined. "unreachable": it was not charged, because the shop didn't answer. The others concern the Apple Pay sheet.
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
