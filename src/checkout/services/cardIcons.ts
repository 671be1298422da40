import type { IconName } from '@/assets/icons';

const ICONS = new Map<string | undefined, IconName>([
  ['AMEX', 'cardAmex'],
  ['DC', 'cardDc'],
  ['DISCOVER', 'cardDiscover'],
  ['JCB', 'cardJcb'],
  ['MC', 'cardMc'],
  ['VISA', 'cardVisa'],
]);

export const CARD_ICONS = [...ICONS.values()];

/** The mark of a card's brand, by the platform's code. */
export const iconForCreditCardCode = (code?: string): IconName => ICONS.get(code) ?? 'creditCardPayment';
