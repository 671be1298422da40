import { randomUUID } from 'node:crypto';

import { notFound, PlatformError } from '../errors.ts';
import { REGIONS } from '../regions.ts';
import type { SandboxContext } from '../types.ts';
import { isEmptyAddress } from './addresses.ts';
import { takeFromBag } from './bags.ts';
import { rewardPurchase } from './loyalty.ts';
import type { Charge, Order } from './orders.ts';
import { findOrder, paidCharge, saveOrder, subTotalOf, totalsOf } from './orders.ts';
import { requireWithinLimit } from './paymentMethods.ts';
import type { CardOutcome, Instrument } from './payments.ts';
import { findIntent, noteUsedCard } from './payments.ts';
import { spendPromoCode, usablePromoCode } from './promocodes.ts';

const STATUS_AFTER: Record<CardOutcome, Charge['status']> = {
  paid: 'Completed',
  declined: 'Error',
  bankPage: 'Processing',
};

/** Wallets are paid on their provider's page, cards at once. */
const PAID_AT_PROVIDER = ['PayPal', 'KlarnaPayLater', 'Alipay', 'AlipayWAP'];

/** Charges the latest instrument of the order. An order that is paid already answers its charge again. */
export const chargeOrder = (
  context: SandboxContext,
  order: Order,
  addresses: Pick<Charge, 'returnUrl' | 'cancelUrl'>,
): Charge => {
  const paid = paidCharge(order);
  if (paid) return paid;
  requirePayable(context, order);
  const paidWith = findIntent(context, order.intentId).instruments.at(-1);
  if (!paidWith) throw invalid('Please choose how to pay.');
  const { instrument, outcome } = paidWith;
  const amount = totalsOf(order).grandTotal;
  requireSum(instrument, amount);
  const status = PAID_AT_PROVIDER.includes(instrument.method) ? 'Processing' : STATUS_AFTER[outcome];
  const charge: Charge = { id: randomUUID(), status, amount, paidWith, ...addresses };
  saveOrder(context, { ...order, charges: [...order.charges, charge] });
  if (status === 'Completed') completeOrder(context, order.id);
  return charge;
};

/**
 * The state of a charge that is paid on a provider's page. The page is valid only for the total that it was opened
 * with, and while the order has its instrument.
 */
export const chargeState = (
  context: SandboxContext,
  order: Order,
  charge: Charge,
): 'open' | 'outdated' | 'settled' => {
  if (charge.status === 'Completed' || paidCharge(order)) return 'settled';
  const { instruments } = findIntent(context, order.intentId);
  const hasInstrument = instruments.some(
    ({ instrument }) => instrument.id === charge.paidWith?.instrument.id,
  );
  if (!hasInstrument || charge.amount !== totalsOf(order).grandTotal) return 'outdated';
  return charge.status === 'Processing' ? 'open' : 'settled';
};

/** What the shopper did on the provider's page. A charge is settled once. */
export const settleCharge = (
  context: SandboxContext,
  orderId: string,
  chargeId: string,
  decision: 'pay' | 'decline',
): void => {
  const order = findOrder(context, orderId);
  const charge = findCharge(order, chargeId);
  if (charge.status !== 'Processing' || paidCharge(order)) return;
  const isPaid = decision === 'pay' && chargeState(context, order, charge) === 'open';
  if (isPaid) requirePayable(context, order);
  charge.status = isPaid ? 'Completed' : 'Error';
  saveOrder(context, order);
  if (isPaid) completeOrder(context, order.id);
};

export const findCharge = (order: Order, id: string): Charge => {
  const charge = order.charges.find(other => other.id === id);
  if (!charge) throw notFound('The charge');
  return charge;
};

const invalid = (message: string) => new PlatformError(400, 10010, message);

const requirePayable = (context: SandboxContext, order: Order): void => {
  if (isEmptyAddress(order.shippingAddress)) throw invalid('The order has no shipping address.');
  if (isEmptyAddress(order.billingAddress)) throw invalid('The order has no billing address.');
  if (!order.email) throw invalid('The order has no email address.');
  // Two open orders may carry the same reward; only the first one to be paid gets it.
  if (order.promoCode && order.ownerId !== undefined) {
    usablePromoCode(context, order.promoCode.code, {
      userId: order.ownerId,
      region: order.region,
      subTotal: subTotalOf(order),
    });
  }
};

/** Only the total that the client has shown to the shopper can be charged. */
const requireSum = ({ amounts, method }: Instrument, total: number): void => {
  const sum = amounts.reduce((all, { value }) => all + value, 0);
  if (sum !== total) throw invalid(`The payment is for ${sum}, but the order costs ${total}.`);
  requireWithinLimit(method, total);
};

const completeOrder = (context: SandboxContext, orderId: number): void => {
  const order = findOrder(context, orderId);
  if (order.bagId) {
    const bought = order.lines.map(({ product, sizeId, scale }) => ({ ...product, sizeId, scale }));
    takeFromBag(context, order.bagId, bought);
  }
  if (order.promoCode) spendPromoCode(context, order.promoCode);
  const paidWith = paidCharge(order)?.paidWith;
  if (paidWith) noteUsedCard(context, paidWith);
  if (!order.isGuest && order.ownerId !== undefined) {
    const { subTotalAmount, totalDiscount } = totalsOf(order);
    const dollars = (subTotalAmount - totalDiscount) / REGIONS[order.region].rate;
    rewardPurchase(context, order.ownerId, `Order ${order.code}`, dollars);
  }
};
