import { flag, list, maybe, number, record, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';
import { getShopperId } from '@/session/slices/profile';
import { getStore, getStoreState } from '@/store/getStore';
import { createAction, createReducer, on } from '@/store/slice';

import { instrumentShape } from '../instruments';
import { checkoutShape, paymentTokenShape } from '../order';

const keptPaymentShape = record({
  order: checkoutShape,
  /** Who pays. */
  userId: number,
  isGuest: flag,
  /** Where the confirmation is sent. */
  email: text,
  /** The method's code, with the card where there is one. */
  paidWith: record({
    method: text,
    paymentToken: maybe(paymentTokenShape),
    instrument: maybe(instrumentShape),
  }),
  /** The entry of the address book to which the parcel goes, or the one that the shopper has chosen since. */
  addressId: maybe(text),
  /** The latest charge that the platform has answered. */
  chargeId: text,
  /** For charges without an answer: the time until which the platform may still carry them out. */
  unansweredUntil: number,
  /** Time at which its thanks were opened, in this browser tab or another; 0 for never. */
  thankedAt: number,
});

/**
 * A payment whose thanks the shopper hasn't seen yet: it is under way, its provider's page was left, the app was closed,
 * or an answer was lost.
 */
export type KeptPayment = ValueOf<typeof keptPaymentShape>;

export const keptPaymentsTransform = list(keptPaymentShape);

/** A payment as its thanks show it. */
export type Payment = Omit<KeptPayment, 'isGuest' | 'chargeId' | 'unansweredUntil' | 'thankedAt'>;

/** The instrument as the classic confirmation shows it. Apple Pay is shown without one. */
export const getShownInstrument = ({ paidWith: { method, instrument } }: Payment) =>
  instrument ?? (method === 'ApplePay' ? undefined : { method });

declare module '@/store/rootState' {
  interface RootState {
    keptPayments: KeptPayment[];
  }
}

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

export const keepPayment = (payment: KeptPayment) => void getStore().dispatch(doKeepPayment(payment));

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
