import { list, maybe, text } from '@/api/shapes';
import { checkoutLineShape } from '@/catalog/model/shapes';
import { getShopperId } from '@/session/slices/profile';
import { getStore, getStoreState } from '@/store/getStore';
import { createAction, createReducer, on } from '@/store/slice';
import { stored, transient } from '@/store/stored';
import { checkoutAddressShape } from '@/types/checkout';

import { instrumentShape } from '../instruments';
import type { PaymentInstrument } from '../instruments';
import { checkoutShape, merchantShape, paymentTokenShape } from '../order';
import type { CheckoutResponse, PaymentToken } from '../order';

/** A payment as its thanks show it. */
export type Payment = {
  order: CheckoutResponse;
  /** Who pays. */
  userId: number;
  /** Where the confirmation is sent. */
  email: string;
  /** The method's code, with the card where there is one. */
  paidWith: { method: string; paymentToken?: PaymentToken; instrument?: PaymentInstrument };
  /** The entry of the address book to which the parcel goes, or the one that the shopper has chosen since. */
  addressId?: string;
};

/** The instrument as the classic confirmation shows it. Apple Pay is shown without one. */
export const getShownInstrument = ({ paidWith: { method, instrument } }: Payment) =>
  instrument ?? (method === 'ApplePay' ? undefined : { method });

/**
 * A payment whose thanks the shopper hasn't seen yet: it is under way, its provider's page was left, the app was closed,
 * or an answer was lost.
 */
export type KeptPayment = Payment & {
  isGuest: boolean;
  /** The latest charge that the platform has answered. */
  chargeId: string;
  /** For charges without an answer: the time until which the platform may still carry them out. */
  unansweredUntil: number;
  /** Time at which its thanks were opened, in this browser tab or another; 0 for never. */
  thankedAt: number;
};

declare module '@/store/rootState' {
  interface RootState {
    keptPayments: KeptPayment[];
  }
}

/**
 * What an order has when it was stored without it, by an earlier version of the app. Thanks with a gap are better than
 * none.
 */
const BLANK_ORDER = checkoutShape({
  id: 0,
  checkoutOrder: {
    id: 0,
    orderId: '',
    currency: '',
    grandTotal: 0,
    paymentIntentId: '',
    shippingAddress: {},
    billingAddress: {},
    items: [],
  },
});

const BLANK_PAYMENT: KeptPayment = {
  order: BLANK_ORDER,
  userId: 0,
  isGuest: false,
  email: '',
  paidWith: { method: 'CreditCard' },
  chargeId: '',
  unansweredUntil: 0,
  thankedAt: 0,
};

/** What is stored of a payment. The choices that its order still offered are not. */
const keptPaymentShape = stored(BLANK_PAYMENT, {
  order: stored(BLANK_ORDER, {
    checkoutOrder: stored(BLANK_ORDER.checkoutOrder, {
      promocode: text,
      shippingAddress: checkoutAddressShape,
      billingAddress: checkoutAddressShape,
      items: list(checkoutLineShape),
      checkoutOrderMerchants: list(merchantShape),
    }),
    shippingOptions: transient,
    paymentMethods: transient,
    userPaymentTokens: transient,
  }),
  addressId: maybe(text),
  paidWith: stored(BLANK_PAYMENT.paidWith, { paymentToken: paymentTokenShape, instrument: instrumentShape }),
});

export const keptPaymentsTransform = list(keptPaymentShape);

const doKeepPayment = createAction<KeptPayment>('KEPT_PAYMENTS/KEEP');
const doNoteThanks = createAction<{ orderId: number; thankedAt: number }>('KEPT_PAYMENTS/THANK');
const doForgetPayment = createAction<number>('KEPT_PAYMENTS/FORGET');

/** Limits the requests that each start needs. */
const MOST_KEPT = 10;

const without = (payments: KeptPayment[], orderId: number) =>
  payments.filter(({ order }) => order.id !== orderId);

/** Kept over restarts, apart from the checkouts, which begin again each time they open. */
export const keptPaymentsReducer = createReducer<KeptPayment[]>(
  [],
  [
    on(doKeepPayment, (payments, payment) =>
      [...without(payments, payment.order.id), payment].slice(-MOST_KEPT),
    ),
    on(doNoteThanks, (payments, { orderId, thankedAt }) =>
      payments.map(payment => (payment.order.id === orderId ? { ...payment, thankedAt } : payment)),
    ),
    on(doForgetPayment, without),
  ],
);

export const getKeptPayments = () => getStoreState().keptPayments;
export const findKeptPayment = (orderId: number) =>
  getKeptPayments().find(({ order }) => order.id === orderId);

let latestOrderId: number | undefined;
export const notePayment = (orderId: number) => void (latestOrderId = orderId);
/** Whether it is the one that was begun last in this browser tab, which may still be running. */
export const isLatestPayment = ({ order }: Payment) => order.id === latestOrderId;

/** In ms, longer than any charge. A time further ahead was noted while the phone's clock was ahead. */
const LONGEST_WAIT = 2 * 60 * 1000;

/** The platform may still carry out a charge that it hasn't answered. */
export function isUnderWay({ unansweredUntil }: KeptPayment): boolean {
  const timeLeft = unansweredUntil - Date.now();
  return timeLeft > 0 && timeLeft <= LONGEST_WAIT;
}

export const keepPayment = (payment: KeptPayment) =>
  void getStore().dispatch(doKeepPayment(keptPaymentShape(payment)));

/** The shopper sends what comes next to this entry of the address book, also if that is the same again after a restart. */
export function readdressPayments(addressId?: string): void {
  const shopperId = getShopperId(getStoreState().user);
  getKeptPayments().forEach(
    payment => payment.userId === shopperId && keepPayment({ ...payment, addressId }),
  );
}

/** Its thanks are being opened. */
export const noteThanks = (orderId: number) =>
  void getStore().dispatch(doNoteThanks({ orderId, thankedAt: Date.now() }));

/** The shopper has seen its thanks, or nothing was paid. */
export const forgetPayment = (orderId: number) => void getStore().dispatch(doForgetPayment(orderId));
