import type { Properties, TrackedEvent } from '../types';
import { eventTypes } from '../vocabulary';

type Extras = { tid: number; val?: unknown };

const sourcesOf = ({ context, properties }: TrackedEvent): Properties[] =>
  [context, context.app, context.event, properties].filter(source => source !== undefined);

export const getParameterValueFromEvent = (event: TrackedEvent, name: string): unknown =>
  sourcesOf(event)
    .map(source => source[name])
    .find(Boolean);

/** Lines of the bag and the wishlist name their product by `id`. */
const getProductId = (event: TrackedEvent) =>
  getParameterValueFromEvent(event, 'productId') ?? getParameterValueFromEvent(event, 'id') ?? null;

/** One attempt to pay, the same for all events of its moment. */
export const generatePaymentAttemptReferenceId = ({ user, timestamp }: TrackedEvent): string =>
  `${user?.localId ?? null}_${timestamp}`;

export const getValParameterForEvent = (val: object = {}): string => JSON.stringify(val);

const paymentAttempt = (event: TrackedEvent, type: 'REGISTER' | 'SUBMIT' | 'TRANSACTION') =>
  getValParameterForEvent({ type, paymentAttemptReferenceId: generatePaymentAttemptReferenceId(event) });

const WISHLIST_IDS = new Map<unknown, number>([
  ['PDP', 35],
  ['Bag', 135],
  ['Recommendations', 531],
  ['Recently Viewed', 532],
]);

/** The tracking ids and values that some events have by themselves. Several extras make several payloads. */
export const trackEventsMapper: Partial<Record<string, (event: TrackedEvent) => Extras | Extras[]>> = {
  [eventTypes.SIGNUP_FORM_VIEWED]: event => ({ tid: 10097, val: paymentAttempt(event, 'REGISTER') }),
  [eventTypes.CHECKOUT_STEP_VIEWED]: event => ({ tid: 10097, val: paymentAttempt(event, 'SUBMIT') }),
  [eventTypes.PLACE_ORDER_STARTED]: event =>
    [10097, 188].map(tid => ({ tid, val: paymentAttempt(event, 'TRANSACTION') })),
  [eventTypes.LOGOUT]: () => ({ tid: 431 }),
  [eventTypes.PRODUCT_ADDED_TO_CART]: event => ({
    tid: event.properties.from === 'PDP' ? 598 : 16,
    val: getProductId(event),
  }),
  [eventTypes.PRODUCT_ADDED_TO_WISHLIST]: event => ({
    tid: WISHLIST_IDS.get(event.properties.from) ?? 35,
    val: getProductId(event),
  }),
};
