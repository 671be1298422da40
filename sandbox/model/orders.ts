import { PlatformError } from '../errors.ts';
import { randomCode } from '../ids.ts';
import { roundMoney } from '../money.ts';
import type { Caller } from '../router.ts';
import { salesTaxOf } from '../states.ts';
import type { Region, SandboxContext } from '../types.ts';
import type { Address } from './addresses.ts';
import { emptyAddress } from './addresses.ts';
import type { Choice, ProductRecord } from './lines.ts';
import { findOffer, productRecord, requireStock } from './lines.ts';
import type { Intent, KeptInstrument } from './payments.ts';
import { createIntent, findIntent, restoreIntent } from './payments.ts';
import type { PromoCode } from './promocodes.ts';
import { discountOf } from './promocodes.ts';
import type { Delivery, ShippingOption } from './shipping.ts';
import { DEFAULT_SERVICE_ID, shippingOption } from './shipping.ts';
import type { Member } from './shoppers.ts';
import { findMember } from './shoppers.ts';

export interface OrderLine {
  id: number;
  variantId: string;
  sizeId: string;
  scale: string;
  sizeDescription: string;
  /** The product as it was when it was ordered, priced in the order's region. */
  product: ProductRecord;
}

export interface Charge {
  id: string;
  status: 'Completed' | 'Processing' | 'Error';
  /** The order's total when it was charged. */
  amount: number;
  paidWith?: KeptInstrument;
  returnUrl: string;
  cancelUrl: string;
}

export interface Order {
  id: number;
  /** The order number that the shopper sees. */
  code: string;
  /** Nobody yet, for a sample order that no shopper has opened. */
  ownerId: number | undefined;
  isGuest: boolean;
  region: Region;
  /** Loses the order's lines when it is paid; an order made of single items leaves the bag alone. */
  bagId: string | undefined;
  lines: OrderLine[];
  email: string;
  shippingAddress: Address;
  billingAddress: Address;
  shippingServiceId: number;
  promoCode: PromoCode | undefined;
  intentId: string;
  tags: string[];
  charges: Charge[];
  /** An ISO date, or the platform's older form in orders of that time. */
  createdDate: string;
  updatedDate: string;
  /** Where a paid order stands, such as "Processing" or "OrderShipped". */
  progress: string;
}

export type OrderedItem = Choice & { quantity: number };

const orders = ({ store }: SandboxContext) => store.collection<Order>('orders');

export const createOrder = (
  context: SandboxContext,
  { items, region, ...rest }: { items: OrderedItem[]; region: Region } & Partial<Order>,
): Order => {
  if (items.length === 0) throw new PlatformError(400, 10022, 'Your bag is empty.');
  const id = rest.id ?? context.store.nextId('order', 190_000_001);
  const now = context.now().toISOString();
  return saveOrder(context, {
    id,
    code: randomCode(6),
    ownerId: undefined,
    isGuest: true,
    region,
    bagId: undefined,
    lines: items.map(item => orderLine(context, item, region)),
    email: '',
    shippingAddress: emptyAddress(region),
    billingAddress: emptyAddress(region),
    shippingServiceId: DEFAULT_SERVICE_ID,
    promoCode: undefined,
    intentId: createIntent(context, id, rest.intentId),
    tags: ['CLEAN_BAG'],
    charges: [],
    createdDate: now,
    updatedDate: now,
    progress: 'Processing',
    ...rest,
  });
};

export const saveOrder = (context: SandboxContext, order: Order): Order =>
  orders(context).put(order.id, { ...order, updatedDate: context.now().toISOString() });

export const findOrder = (context: SandboxContext, id: number | string): Order => {
  const order = orders(context).get(id);
  if (!order) throw invalidOrder();
  return order;
};

const invalidOrder = () => new PlatformError(404, 10018, 'There is no such order.');

/** Finds an order of this shopper. Orders of others count as missing. */
export const findOwnOrder = (
  context: SandboxContext,
  caller: Caller | undefined,
  id: number | string,
): Order => {
  const order = findOrder(context, id);
  if (!caller || caller.kind === 'base') throw invalidOrder();
  const own = order.ownerId === caller.userId ? order : openSample(context, caller, order.id);
  if (!own) throw invalidOrder();
  return own;
};

/** The same for a change or a charge: a sample order that was paid begins again. */
export const findOrderToChange: typeof findOwnOrder = (context, caller, id) => {
  const order = findOwnOrder(context, caller, id);
  return (paidCharge(order) && openSample(context, caller, order.id)) || order;
};

const openSample = (context: SandboxContext, caller: Caller | undefined, id: number): Order | undefined => {
  const sample = samples(context).get(id);
  if (!sample || !caller || caller.kind === 'base') return undefined;
  restoreIntent(context, sample.intent);
  return saveOrder(context, { ...sample.order, ownerId: caller.userId, isGuest: caller.kind === 'guest' });
};

/** Orders with fixed numbers for demonstrations. Each shopper who opens one gets it as it was kept. */
const samples = ({ store }: SandboxContext) =>
  store.collection<{ order: Order; intent: Intent }>('sampleOrders');

export const keepAsSample = (context: SandboxContext, id: number): void => {
  const order = findOrder(context, id);
  samples(context).put(id, { order, intent: findIntent(context, order.intentId) });
};

export const paidCharge = (order: Order): Charge | undefined =>
  order.charges.find(({ status }) => status === 'Completed');

/** The paid orders of a shopper, newest first. */
export const orderHistory = (context: SandboxContext, userId: number): Order[] =>
  orders(context)
    .all()
    .filter(order => order.ownerId === userId && paidCharge(order))
    .toReversed();

/** What a guest has bought belongs to the account that the guest creates with the same e-mail address. */
export const takeOverOrders = (context: SandboxContext, guestId: number, member: Member): void => {
  for (const order of orderHistory(context, guestId)) {
    if (isSameEmail(order.email, member.email)) {
      saveOrder(context, { ...order, ownerId: member.id, isGuest: false });
    }
  }
};

/**
 * For people who know an order's number and e-mail address, with or without an account. The address of an account may
 * have changed since.
 */
export const findOrderByNumber = (
  context: SandboxContext,
  number: string,
  email: string,
): Order | undefined => {
  // Copied from the app's order history it is "#RHMQAH".
  const code = number.replace(/\W/g, '').toUpperCase();
  return orders(context)
    .all()
    .find(
      order =>
        paidCharge(order) &&
        order.code === code &&
        [order.email, findMember(context, order.ownerId ?? 0)?.email ?? ''].some(known =>
          isSameEmail(known, email),
        ),
    );
};

const isSameEmail = (known: string, given: string): boolean =>
  known !== '' && known.trim().toLowerCase() === given.trim().toLowerCase();

export const merchantsOf = (order: Order): number[] => [
  ...new Set(order.lines.map(({ product }) => product.merchantId)),
];

export const deliveryOf = (order: Order): Delivery => ({
  region: order.region,
  merchants: merchantsOf(order),
  value: order.promoCode?.paysDelivery ? 0 : subTotalOf(order),
});

export const chosenShipping = (order: Order): ShippingOption =>
  shippingOption(deliveryOf(order), order.shippingServiceId);

export interface OrderTotals {
  subTotalAmount: number;
  totalDiscount: number;
  totalShippingFee: number;
  totalDomesticTaxes: number;
  grandTotal: number;
}

/** Prices include the taxes of their region. Sales tax is added when the state is known. */
export const totalsOf = (order: Order): OrderTotals => {
  const subTotalAmount = subTotalOf(order);
  const totalDiscount = order.promoCode ? discountOf(order.promoCode, order.region, subTotalAmount) : 0;
  const totalShippingFee = chosenShipping(order).price;
  const taxed = subTotalAmount - totalDiscount + totalShippingFee;
  const totalDomesticTaxes = roundMoney(taxed * salesTaxOf(order.shippingAddress.state));
  return {
    subTotalAmount,
    totalDiscount,
    totalShippingFee,
    totalDomesticTaxes,
    grandTotal: roundMoney(taxed + totalDomesticTaxes),
  };
};

export const subTotalOf = (order: Order): number =>
  order.lines.reduce((sum, { product }) => sum + product.price.priceInclTaxes * product.quantity, 0);

const orderLine = (context: SandboxContext, item: OrderedItem, region: Region): OrderLine => {
  const chosen = findOffer(context, item);
  requireStock(chosen, item.quantity);
  return {
    id: context.store.nextId('line', 285_000_001),
    variantId: chosen.offer.variantId,
    sizeId: chosen.size.sizeId,
    scale: chosen.size.scale,
    sizeDescription: chosen.size.sizeDescription,
    product: productRecord(chosen, item.quantity, region),
  };
};
