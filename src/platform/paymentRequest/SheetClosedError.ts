/** The payment sheet was closed without a payment. */
export class SheetClosedError extends Error {
  readonly name = 'SheetClosedError';
}
