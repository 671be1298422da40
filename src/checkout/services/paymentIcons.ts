import type { IconName } from '@/assets/icons';

/** The logos of payment methods, by the platform's code. */
export const PAYMENT_LOGOS = {
  KlarnaPayLater: 'klarnaLogo',
  PayPal: 'payPalLogo',
  ApplePay: 'applePayLogo',
  CreditCard: 'creditCardPayment',
  CreditCardEnding: 'creditCardPayment',
} as const satisfies Record<string, IconName>;

/** By the platform's code of the card's brand, in the order in which they are shown. */
const CARD_LOGOS = new Map<string | undefined, IconName>([
  ['AMEX', 'cardAmex'],
  ['DC', 'cardDc'],
  ['VISA', 'cardVisa'],
  ['DISCOVER', 'cardDiscover'],
  ['JCB', 'cardJcb'],
  ['MC', 'cardMc'],
]);

export const ALL_CARD_LOGOS = [...CARD_LOGOS.values()];

export const iconForCreditCardCode = (code?: string): IconName => CARD_LOGOS.get(code) ?? 'creditCardPayment';
