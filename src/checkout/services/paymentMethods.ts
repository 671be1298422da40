import type { IconName } from '@/assets/icons';
import { getCatalogRegion } from '@/localization/locale';
import type { LocaleRegions } from '@/localization/locale';
import type { PaymentMethodCodes } from '@/localization/paymentMethodCodes';
import { IOS } from '@/platform/device';
import { typedKeys } from '@/utils/records';

type PaymentMethod = {
  /**
   * A wallet is paid on its provider's web page, and its instrument needs no input from the shopper. "sheet": paid
   * through a window of the device.
   */
  kind: 'card' | 'wallet' | 'sheet';
  /** Where it can be chosen on this device. */
  regions: readonly LocaleRegions[];
  /** Shown beside its name. */
  icon: IconName;
  /** Shown alone, or undefined if it never is. */
  logo: IconName | undefined;
  /** The platform's code for it in an order's customer accounts, if the one-page checkout offers it. */
  account: string | undefined;
};

const OUTSIDE_CHINA = ['US', 'CA', 'GB'] as const;
const CARD = {
  kind: 'card',
  icon: 'creditCardPayment',
  logo: 'creditCardPayment',
  account: undefined,
} as const;

/** What both checkouts know of each payment method. Its names are in their tables of texts. */
export const PAYMENT_METHODS = {
  CreditCardEnding: { ...CARD, regions: OUTSIDE_CHINA },
  CreditCard: { ...CARD, regions: [...OUTSIDE_CHINA, 'CN'] },
  // In China it is chosen as `CreditCard`.
  UnionPay: { ...CARD, regions: ['CN'], icon: 'unionPayPayment', logo: undefined },
  Alipay: { kind: 'wallet', regions: ['CN'], icon: 'aliPayPayment', logo: undefined, account: undefined },
  ApplePay: {
    kind: 'sheet',
    regions: IOS ? OUTSIDE_CHINA : [],
    icon: 'applePayPayment',
    logo: 'applePayLogo',
    account: 'ApplePay',
  },
  PayPal: {
    kind: 'wallet',
    regions: OUTSIDE_CHINA,
    icon: 'payPalPayment',
    logo: 'payPalLogo',
    account: 'PayPalExp',
  },
  KlarnaPayLater: {
    kind: 'wallet',
    regions: ['US'],
    icon: 'klarnaPayment',
    logo: 'klarnaLogo',
    account: 'KlarnaPayLater',
  },
} as const satisfies Record<PaymentMethodCodes, PaymentMethod>;

/** The methods whose entry in the table is like this. */
type MethodsWith<Entry> = {
  [Code in PaymentMethodCodes]: (typeof PAYMENT_METHODS)[Code] extends Entry ? Code : never;
}[PaymentMethodCodes];

export type Wallet = MethodsWith<{ kind: 'wallet' }>;
/** What the one-page checkout offers beside cards. */
export type AccountMethod = MethodsWith<{ account: string }>;

/** A method that isn't in the table counts as a card: the platform may answer others. */
const getKind = (method = '') => PAYMENT_METHODS[method as PaymentMethodCodes]?.kind ?? 'card';
export const isCard = (method: string): boolean => getKind(method) === 'card';
export const isWallet = (method?: string): method is Wallet => getKind(method) === 'wallet';

/** Whether it can be chosen in this region, on this device. */
export const isOffered = (method: PaymentMethodCodes): boolean =>
  PAYMENT_METHODS[method].regions.some(region => region === getCatalogRegion());

/** The method of a customer account that the platform lists, if it is offered. */
export const findMethodOfAccount = (account: string): AccountMethod | undefined =>
  typedKeys(PAYMENT_METHODS).find(
    (code): code is AccountMethod => PAYMENT_METHODS[code].account === account && isOffered(code),
  );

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
