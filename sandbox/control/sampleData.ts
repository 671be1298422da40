/*
 * Fills the local platform with things to try: a member with addresses, cards, paid orders and
 * loyalty points, and two open orders with fixed numbers. Both kinds of order go through one
 * helper, which creates them from a choice of products, and are saved again once charges or prices
 * are added that need the created order. Dates and card years are mostly counted from the clock of
 * the context, so the data doesn't age. Products come from the current catalogue, and orders whose
 * products are missing are left out or get shorter.
 */
import { randomUUID } from 'node:crypto';

import { readAddress, saveAddress } from '../model/addresses.ts';
import { sampleChoices } from '../model/bags.ts';
import {
  changeLoyalty,
  completeAction,
  joinLoyalty,
  redeemPoints,
  rewardPurchase,
} from '../model/loyalty.ts';
import type { Choice } from '../model/lines.ts';
import { isStillSold } from '../model/lines.ts';
import type { Charge, Order } from '../model/orders.ts';
import { createOrder, keepAsSample, saveOrder, totalsOf } from '../model/orders.ts';
import { addInstrument, saveCard } from '../model/payments.ts';
import type { Member } from '../model/shoppers.ts';
import type { PromoCode } from '../model/promocodes.ts';
import { createMember } from '../model/shoppers.ts';
import { priceRecord } from '../money.ts';
import type { SandboxContext } from '../types.ts';

/** The account to try the shop with. It exists on this machine alone. */
export const SAMPLE_MEMBER = { email: 'robin@mirelka.example', password: 'Sneakers-2024' };

/** Promo codes for everybody, without a limit of use. */
export const SAMPLE_PROMO_CODES = {
  percentage: { code: 'MIRELKA10', percent: 10, minimum: 0 },
  fixedSum: { code: 'TAKE20', amount: 20, minimum: 0 },
  leastAmount: { code: 'BIGBAG50', amount: 50, minimum: 500 },
  expired: { code: 'SPRING21', percent: 15, minimum: 0, endsAt: '2021-06-01' },
  finalSale: { code: 'FINAL_SALE_1', percent: 96, minimum: 0, paysDelivery: true },
} satisfies Record<string, PromoCode>;

/**
 * In the form of input, which readAddress turns into a stored address. The member's phone number
 * is taken from here too.
 */
const HOME = {
  firstName: 'Robin',
  lastName: 'Marlow',
  addressLine1: '350 Fifth Avenue',
  addressLine2: 'Floor 21',
  zipCode: '10118',
  city: { name: 'New York' },
  state: { code: 'NY' },
  country: { id: 216 },
  phone: '2125550142',
};

/**
 * Name and country come from HOME. The second line has to be emptied, or Floor 21 would carry
 * over.
 */
const WORK = {
  ...HOME,
  addressLine1: '1111 Lincoln Road',
  addressLine2: '',
  zipCode: '33139',
  city: { name: 'Miami Beach' },
  state: { code: 'FL' },
  phone: '3055550117',
};

const SENT_HOME = { shippingAddress: readAddress(HOME), billingAddress: readAddress(HOME) };

/**
 * The member comes first, since everything else is saved under its id. Points are earned before
 * the reward is redeemed, because redeeming spends them.
 */
export const createSampleMember = (context: SandboxContext, { olderOrders = 0 } = {}): Member => {
  const member = createMember(
    context,
    {
      email: SAMPLE_MEMBER.email,
      firstName: 'Robin',
      lastName: 'Marlow',
      phoneNumber: HOME.phone,
      countryCode: 'US',
    },
    SAMPLE_MEMBER.password,
  );
  for (const address of [HOME, WORK]) saveAddress(context, member.id, readAddress(address));
  saveSampleCards(context, member.id);
  placeSampleOrders(context, member, olderOrders);
  joinLoyalty(context, member.id);
  changeLoyalty(context, member.id, { optedInAt: '2022-03-20' });
  rewardPurchase(context, member.id, 'Earlier Orders', 640);
  completeAction(context, member.id, 'instagramFollow');
  redeemPoints(context, member.id, { rewardId: 3, region: 'US' });
  return member;
};

const saveSampleCards = (context: SandboxContext, userId: number): void => {
  // Counted from the current year, so that two cards stay valid and one stays expired: in 2030
  // they end in 2033, 2032 and 2029.
  const year = context.now().getUTCFullYear();
  const card = (
    paymentOption: string,
    cardLast4Numbers: string,
    expiryYear: number,
    usedDate: string,
    cvv = false,
  ) =>
    saveCard(context, userId, {
      paymentOption,
      cardLast4Numbers,
      expiryMonth: 11,
      expiryYear,
      usedDate,
      forceCvvRequest: cvv,
      outcome: 'paid',
    });
  card('VISA', '1111', year + 3, `${year - 1}-11-20T10:00:00.000Z`);
  // The only card that asks for its security code again.
  card('MC', '4444', year + 2, `${year - 1}-06-02T10:00:00.000Z`, true);
  card('AMEX', '0005', year - 1, `${year - 2}-03-14T10:00:00.000Z`);
};

/** Paid orders of some time ago, oldest first; the oldest has a date in the platform's older form. */
const placeSampleOrders = (context: SandboxContext, member: Member, olderOrders: number): void => {
  const choices = sampleChoices(context, 5);
  const daysAgo = (days: number) => new Date(context.now().getTime() - days * 86_400_000).toISOString();
  // Takes the choices from the first index up to, but not including, the second. If the last one
  // doesn't exist, the whole order is skipped: with three choices, the order of indexes 2 and 3
  // isn't placed, not even with one line.
  const place = (createdDate: string, progress: string, from: number, to: number) => {
    if (!choices[to - 1]) return;
    const order = createSampleOrder(context, choices.slice(from, to), {
      ...SENT_HOME,
      ownerId: member.id,
      isGuest: false,
      email: member.email,
      createdDate,
      progress,
    });
    // The charge is for the order's full total, which is known only once the order exists. So the
    // order is created first and then saved with its charge.
    const charge: Charge = {
      id: randomUUID(),
      status: 'Completed',
      amount: totalsOf(order).grandTotal,
      returnUrl: '',
      cancelUrl: '',
    };
    saveOrder(context, { ...order, charges: [charge] });
  };
  place('/Date(1650000000000)/', 'OrderDelivered', 0, 1);
  // Counts down to keep the oldest first, four days apart and all before the order of 40 days ago.
  // With 10 older orders, the first is 80 days old, delivered and has choice 0; the next, 9, is 76
  // days old, cancelled and has choice 4.
  for (let left = olderOrders; left > 0; left -= 1) {
    place(daysAgo(40 + left * 4), left % 9 ? 'OrderDelivered' : 'Cancelled', left % 5, (left % 5) + 1);
  }
  // Together with the oldest order, these use each of the five choices once; the shipped one has
  // two lines.
  place(daysAgo(40), 'Cancelled', 1, 2);
  place(daysAgo(6), 'OrderShipped', 2, 4);
  place(daysAgo(1), 'Processing', 4, 5);
};

/** Prices of the day on which the demonstrations were made. */
const DEMONSTRATED: (Choice & { price: number })[] = [
  { productId: 15750359, merchantId: 11218, sizeId: '35', scale: '4305', price: 300 },
  { productId: 18491283, merchantId: 11218, sizeId: '27', scale: '16319', price: 309 },
  { productId: 16752405, merchantId: 11218, sizeId: '51', scale: '114', price: 155 },
];

/** Two open orders with fixed numbers, payment intents included: one without addresses, one ready to pay. */
export const keepSampleOrders = (context: SandboxContext): void => {
  // Products that are no longer sold are left out, so the orders may have fewer than three lines.
  // With none left there are no sample orders at all.
  const choices = DEMONSTRATED.filter(isStillSold(context));
  if (choices.length === 0) return;
  const keep = (id: number, code: string, rest: Partial<Order>): Order => {
    // The id, padded to twelve digits, ends a fixed UUID: 187655280 becomes 000187655280. The same
    // order thus has the same payment intent after every reset.
    const intentId = `00000000-0000-4000-8000-${String(id).padStart(12, '0')}`;
    const order = createSampleOrder(context, choices, { id, code, intentId, ...rest });
    // Replaces the catalogue's prices with the demonstrated ones, so the totals don't move with
    // the catalogue. Lines and choices are paired by index, which needs one line per choice in the
    // same order. Equal prices with and without discount mean that nothing is marked down.
    const lines = order.lines.map((line, index) => {
      const { price = 0 } = choices[index] ?? {};
      const record = priceRecord(order.region, { price, priceWithoutDiscount: price });
      return { ...line, product: { ...line.product, price: record } };
    });
    return saveOrder(context, { ...order, lines });
  };
  const empty = keep(187655280, 'MKA280', {});
  // With all three products the goods cost 764, and the code's 96% leaves 30.56 before delivery
  // and taxes.
  const ready = keep(187708122, 'MKA122', {
    shippingAddress: readAddress(WORK),
    billingAddress: readAddress(WORK),
    email: SAMPLE_MEMBER.email,
    promoCode: SAMPLE_PROMO_CODES.finalSale,
  });
  // Taken from the saved order, so the amount includes the replaced prices and the promo code.
  // Nothing of it is settled yet.
  const amount = {
    classification: 'domestic',
    value: totalsOf(ready).grandTotal,
    settledValue: 0,
    refundedValue: 0,
  };
  addInstrument(context, ready.intentId, { method: 'PayPal', option: 'PayPal', amounts: [amount] });
  for (const { id } of [empty, ready]) keepAsSample(context, id);
};

/**
 * The given fields come last and so win over the region and items set here. Each choice is ordered
 * once.
 */
const createSampleOrder = (
  context: SandboxContext,
  choices: ReturnType<typeof sampleChoices>,
  order: Partial<Order>,
): Order =>
  createOrder(context, {
    region: 'US',
    items: choices.map(choice => ({ ...choice, quantity: 1 })),
    ...order,
  });
