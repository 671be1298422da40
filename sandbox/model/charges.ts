import { randomUUID } from 'node:crypto';

import { badRequest, notFound, PlatformError } from '../errors.ts';
import { REGIONS } from '../regions.ts';
import type { SandboxContext } from '../types.ts';
import { isEmptyAddress } from './addresses.ts';
import { emptyBag } from './bags.ts';
import { rewardPurchase } from './loyalty.ts';
import type { Charge, Order } from './orders.ts';
import { findOrder, paidCharge, saveOrder, subTotalOf, totalsOf } from './orders.ts';
import type { CardOutcome } from './payments.ts';
import { findIntent, markCardUsed } from './payments.ts';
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
  const latest = findIntent(context, order.intentId).instruments.at(-1);
  if (!latest) throw badRequest('Please choose how to pay.');
  const status = PAID_AT_PROVIDER.includes(latest.instrument.method)
    ? 'Processing'
    : STATUS_AFTER[latest.outcome];
  const charge: Charge = { id: randomUUID(), status, ...addresses };
  saveOrder(context, { ...order, charges: [...order.charges, charge] });
  if (status === 'Completed') completeOrder(context, order.id);
  return charge;
};

/** What the shopper did on the provider's page. A charge is settled once. */
export const settleCharge = (
  context: SandboxContext,
  orderId: string,
  chargeId: string,
  decision: 'pay' | 'decline',
): Charge => {
  const order = findOrder(context, orderId);
  const charge = findCharge(order, chargeId);
  if (charge.status !== 'Processing' || paidCharge(order)) return charge;
  if (decision === 'pay') requirePayable(context, order);
  charge.status = decision === 'pay' ? 'Completed' : 'Error';
  saveOrder(context, order);
  if (decision === 'pay') completeOrder(context, order.id);
  return charge;
};

export const findCharge = (order: Order, id: string): Charge => {
  const charge = order.charges.find(other => other.id === id);
  if (!charge) throw notFound('The charge');
  return charge;
};

const requirePayable = (context: SandboxContext, order: Order): void => {
  if (isEmptyAddress(order.shippingAddress)) {
    throw new PlatformError(400, 10010, 'The order has no shipping address.');
  }
  // Two open orders may carry the same reward; only the first one to be paid gets it.
  if (order.promoCode && order.ownerId !== undefined) {
    usablePromoCode(context, order.promoCode.code, {
      userId: order.ownerId,
      region: order.region,
      subTotal: subTotalOf(order),
    });
  }
};

const completeOrder = (context: SandboxContext, orderId: number): void => {
  const order = findOrder(context, orderId);
  if (order.bagId) emptyBag(context, order.bagId);
  if (order.promoCode) spendPromoCode(context, order.promoCode);
  const savedCardId = findIntent(context, order.intentId).instruments.at(-1)?.savedCardId;
  if (savedCardId) markCardUsed(context, savedCardId);
  if (!order.isGuest && order.ownerId !== undefined) {
    const { subTotalAmount, totalDiscount } = totalsOf(order);
    const dollars = (subTotalAmount - totalDiscount) / REGIONS[order.region].rate;
    rewardPurchase(context, order.ownerId, `Order ${order.code}`, dollars);
  }
};
