/** The payment methods of an order, as the platform and both checkouts name them. */
export const PaymentMethodCodes = {
  /** A saved card, chosen by its payment token. */
  CreditCardEnding: 'CreditCardEnding',
  /** A card entered in this checkout. */
  CreditCard: 'CreditCard',
  Alipay: 'Alipay',
  ApplePay: 'ApplePay',
  PayPal: 'PayPal',
  KlarnaPayLater: 'KlarnaPayLater',
  UnionPay: 'UnionPay',
} as const;

export type PaymentMethodCodes = (typeof PaymentMethodCodes)[keyof typeof PaymentMethodCodes];
