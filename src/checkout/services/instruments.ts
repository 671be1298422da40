import { constants } from '@/api/constants';
import { acceptGone, isGone } from '@/api/errors/failureKinds';
import { request } from '@/api/request';
import type { Send } from '@/api/request';
import { list, maybe, number, orElse, record, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';
import { unlessSilent } from '@/api/unlessSilent';
import { findIp } from '@/session/operations/guest';
import type { CheckoutAddress } from '@/types/checkout';

import { paymentTokenShape } from './order';
import type { CheckoutResponse, PaymentToken } from './order';

const { payment } = constants.url_paths;

export const instrumentShape = record({
  id: text,
  /** One of `PaymentMethodCodes`. */
  method: text,
  option: orElse(text, ''),
  status: maybe(text),
  amounts: orElse(list(record({ value: number })), []),
  /** Of a card that was typed; a saved card has none. */
  data: maybe(
    record({
      cardHolderName: maybe(text),
      cardFirstDigits: maybe(text),
      cardLastDigits: maybe(text),
      cardExpiryMonth: maybe(number),
      cardExpiryYear: maybe(number),
    }),
  ),
});

/** A payment method that is attached to an order's payment intent. */
export type PaymentInstrument = ValueOf<typeof instrumentShape>;

export type Payer = {
  id: string;
  firstName: string;
  lastName: string;
  email: string;
  address: Pick<CheckoutAddress, 'addressLine1' | 'addressLine2' | 'zipCode' | 'phone' | 'country'> & {
    city: { name?: string; stateId?: number };
    state: { name?: string; countryId?: number };
  };
};

export type PaymentAmount = { value: number; classification: 'domestic' };

type IntentId = { paymentIntentId: string };
type InstrumentIds = IntentId & { instrumentId: string };

export const fetchPaymentInstruments = (paymentIntentId: string, send: Send = request) =>
  send({
    name: 'fetchPaymentInstruments',
    path: payment.paymentInstruments(paymentIntentId),
    answer: list(instrumentShape),
    isUrgent: true,
  });

type NewInstrument = IntentId & {
  options: { method: string; option: string };
  payer: Payer;
  amounts: PaymentAmount[];
  /** A saved card's id, or what the Apple Pay sheet has given. */
  token?: unknown;
  cardCvv?: string;
};

export async function postPaymentDetailsToInstrument({
  options: { method, option },
  paymentIntentId,
  payer,
  amounts,
  token,
  cardCvv,
}: NewInstrument) {
  // Needed by the platform's fraud check.
  const { ip: ipAddress } = await findIp();
  return request({
    name: 'postPaymentDetailsToInstrument',
    method: 'POST',
    path: payment.paymentInstruments(paymentIntentId),
    body: {
      method,
      option,
      token,
      userAgent: 'mk-mobile-app',
      shopperInteraction: 'Ecommerce',
      ipAddress,
      payer,
      amounts,
      createToken: false,
      ...(cardCvv && { data: { cardCvv } }),
    },
    // Not sent again: a late one would pay in the place of what the shopper chooses next.
    answer: record({ createdAt: text }),
  });
}

export const fetchSinglePaymentInstrument = (ids: InstrumentIds) =>
  request({
    name: 'fetchSinglePaymentInstrument',
    path: payment.singlePaymentInstrument(ids),
    answer: instrumentShape,
    isUrgent: true,
  });

type InstrumentChange = InstrumentIds & {
  payer: Payer;
  amounts: PaymentAmount[];
  token?: string;
  /** Keeps the card for the shopper's next orders. */
  createToken: boolean;
};

export const putPaymentDetailsToInstrument = ({ paymentIntentId, instrumentId, ...body }: InstrumentChange) =>
  request({
    name: 'putPaymentDetailsToInstrument',
    method: 'PUT',
    path: payment.instrumentPaymentDetails({ paymentIntentId, instrumentId }),
    body,
    isUrgent: true,
  });

export const deleteInstrument = (ids: InstrumentIds, send: Send = request) =>
  send({
    name: 'deleteInstrument',
    method: 'DELETE',
    path: payment.instrumentPaymentDetails(ids),
    isUrgent: true,
  });

/**
 * Removes the instruments of earlier attempts from the payment intent. It never fails, and returns the reasons for which
 * some may be left.
 */
export async function deleteAllInstruments(
  { paymentIntentId, keepId }: IntentId & { keepId?: string },
  send: Send = request,
): Promise<unknown[]> {
  try {
    const instruments = await unlessSilent(fetchPaymentInstruments(paymentIntentId, send));
    const superfluous = instruments.filter(({ id }) => id !== keepId);
    const deletions = await unlessSilent(
      Promise.allSettled(
        superfluous.map(({ id: instrumentId }) => deleteInstrument({ paymentIntentId, instrumentId }, send)),
      ),
    );
    return deletions.flatMap(deletion =>
      deletion.status === 'fulfilled' || isGone(deletion.reason) ? [] : [deletion.reason],
    );
  } catch (error) {
    return isGone(error) ? [] : [error];
  }
}

export const getTokens = () =>
  request({ name: 'getTokens', path: payment.tokens, answer: list(paymentTokenShape) });

export const deletePaymentToken = (tokenId: string) =>
  request({ name: 'deletePaymentToken', method: 'DELETE', path: payment.deletePaymentToken(tokenId) }).catch(
    acceptGone,
  );

/** The platform returns the path of the new instrument, which ends in its id. */
export const getInstrumentId = (createdAt: string): string => createdAt.split('/').at(-1)!;

type NewPayment = Omit<NewInstrument, 'options'> & {
  paymentMethodCode: string;
  /** The method again when left out. */
  paymentMethodOption?: string;
};

export async function postAndVerifyPaymentInstrument({
  paymentMethodCode,
  paymentMethodOption = paymentMethodCode,
  ...details
}: NewPayment): Promise<PaymentInstrument> {
  const options = { method: paymentMethodCode, option: paymentMethodOption };
  const { createdAt } = await postPaymentDetailsToInstrument({ options, ...details });
  const { paymentIntentId } = details;
  return fetchSinglePaymentInstrument({ paymentIntentId, instrumentId: getInstrumentId(createdAt) });
}

/** Attaches a saved card, with its security code if it needs that. */
export const postSavedCard = (
  details: ReturnType<typeof getPaymentDetails>,
  { id: token, paymentOption }: PaymentToken,
  cardCvv?: string,
): Promise<PaymentInstrument> =>
  postAndVerifyPaymentInstrument({
    ...details,
    token,
    paymentMethodCode: 'CreditCard',
    paymentMethodOption: paymentOption,
    cardCvv,
  });

export async function getSelectedPaymentInstrument({
  paymentIntentId,
  instrumentId,
}: InstrumentIds): Promise<PaymentInstrument> {
  const instruments = await fetchPaymentInstruments(paymentIntentId);
  const selected = instruments.find(({ id }) => id === instrumentId);
  if (!selected) throw new Error(`instrumentId [${instrumentId}] seems to be improperly registered.`);
  return selected;
}

type PayerSource = { userId: number; patchedCheckout: CheckoutResponse; billingEmail: string };

export function getPayerFromPatchedCheckout({ userId, patchedCheckout, billingEmail }: PayerSource): Payer {
  const { billingAddress } = patchedCheckout.checkoutOrder;
  const { firstName, lastName, addressLine1, addressLine2, zipCode, phone, city, state, country } =
    billingAddress;
  return {
    id: String(userId),
    firstName,
    lastName,
    email: billingEmail,
    address: {
      addressLine1,
      addressLine2,
      zipCode,
      phone,
      city: { ...city, stateId: state.id },
      state,
      country,
    },
  };
}

export const getAmountsFromPatchedCheckout = ({ checkoutOrder }: CheckoutResponse): PaymentAmount[] => [
  { value: checkoutOrder.grandTotal, classification: 'domestic' },
];

type OrderPayment = { order: CheckoutResponse; userId: number; billingEmail: string };

/** Who pays an order, how much, and where an instrument for it belongs. */
export const getPaymentDetails = ({ order, userId, billingEmail }: OrderPayment) => ({
  paymentIntentId: order.checkoutOrder.paymentIntentId,
  payer: getPayerFromPatchedCheckout({ userId, patchedCheckout: order, billingEmail }),
  amounts: getAmountsFromPatchedCheckout(order),
});
