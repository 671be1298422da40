import { flag, list, maybe, number, oneOf, orElse, record, text } from '@/api/shapes';
import type { Shape, ValueOf } from '@/api/shapes';
import { checkoutLineShape } from '@/catalog/model/shapes';
import { checkoutAddressShape } from '@/types/checkout';

/** A delivery option, identified by `shippingService.id`. The selected one is sent back completely. */
const shippingOptionShape = record({
  price: number,
  formattedPrice: maybe(text),
  shippingService: record({
    id: number,
    name: orElse(text, ''),
    description: orElse(text, ''),
    type: maybe(text),
    minEstimatedDeliveryHour: maybe(number),
    maxEstimatedDeliveryHour: maybe(number),
  }),
});
export type ShippingOption = ValueOf<typeof shippingOptionShape>;

/** A saved card of the signed-in shopper. */
export const paymentTokenShape = record({
  id: text,
  /** The card's code, such as "VISA". */
  paymentOption: orElse(text, ''),
  cardLast4Numbers: orElse(text, ''),
  expiryMonth: maybe(number),
  expiryYear: maybe(number),
  usedDate: orElse(text, ''),
  tokenExpired: orElse(flag, false),
  /** The card can only be used with its security code typed again. */
  forceCvvRequest: orElse(flag, false),
});
export type PaymentToken = ValueOf<typeof paymentTokenShape>;

const SHORTEST_CVV = 3;

/** The card can't be used for a payment until its security code has been typed. */
export const lacksSecurityCode = ({ forceCvvRequest }: PaymentToken, typedCode: string): boolean =>
  forceCvvRequest && typedCode.length < SHORTEST_CVV;

/** The delivery that was chosen for the products of one merchant. */
const merchantShape = record({ merchantId: number, shipping: maybe(shippingOptionShape) });

const checkoutOrderShape = record({
  id: number,
  /** The order number that the shopper sees. */
  orderId: text,
  createdDate: orElse(text, ''),
  currency: text,
  grandTotal: number,
  subTotalAmount: orElse(number, 0),
  subTotalAmountExclTaxes: orElse(number, 0),
  totalDiscount: orElse(number, 0),
  totalShippingFee: orElse(number, 0),
  totalTaxes: orElse(number, 0),
  totalDomesticTaxes: orElse(number, 0),
  promocode: maybe(text),
  /** Instruments of payment are attached to it. */
  paymentIntentId: text,
  shippingAddress: checkoutAddressShape,
  billingAddress: checkoutAddressShape,
  items: list(checkoutLineShape),
  checkoutOrderMerchants: list(merchantShape),
});
export type CheckoutOrder = ValueOf<typeof checkoutOrderShape>;

const paymentMethodsShape = record({
  customerAccounts: list(record({ code: text, description: maybe(text), max: maybe(number) })),
  creditCard: maybe(record({ creditCards: list(record({ code: text })) })),
});

/** An order that is being placed, as the platform answers it to creation and every change. */
export const checkoutShape = record({
  id: number,
  checkoutOrder: checkoutOrderShape,
  shippingOptions: list(shippingOptionShape),
  paymentMethods: orElse(paymentMethodsShape, { customerAccounts: [] }),
  userPaymentTokens: list(paymentTokenShape),
});
export type CheckoutResponse = ValueOf<typeof checkoutShape>;

const changesShape = record({
  checkoutOrder: checkoutOrderShape,
  shippingOptions: list(shippingOptionShape),
});

/** What a promo code changes of an order, to be laid over the rest. The answer may lack the delivery options. */
export const promoCodeAnswerShape: Shape<Partial<CheckoutResponse>> = value => {
  const { checkoutOrder, shippingOptions } = changesShape(value);
  return { checkoutOrder, ...(shippingOptions.length > 0 && { shippingOptions }) };
};

/** "Processing": the shopper has to finish at `redirectUrl`. */
export const chargeShape = record({
  id: text,
  status: oneOf('Completed', 'Processing', 'Error'),
  redirectUrl: maybe(text),
});
export type CheckoutCharge = ValueOf<typeof chargeShape>;

/** The delivery that was chosen: that of the first merchant, whose entry carries the price. */
export const getShippingFromPatchedCheckout = ({ checkoutOrder }: CheckoutResponse) =>
  checkoutOrder.checkoutOrderMerchants[0]?.shipping;

export const getPaymentIntentIdFromCheckout = ({ checkoutOrder }: CheckoutResponse) =>
  checkoutOrder.paymentIntentId;

/** Options are shown and chosen from the cheapest; of equal ones the platform's order stays. */
export const sortShippingOptions = (options: readonly ShippingOption[]) =>
  [...options].sort((a, b) => a.price - b.price);

/** The card used last comes first. */
export const sortPaymentTokens = (tokens: readonly PaymentToken[]) =>
  [...tokens].sort((a, b) => b.usedDate.localeCompare(a.usedDate));
