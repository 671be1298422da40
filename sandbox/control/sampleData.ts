import { readAddress, saveAddress } from '../model/addresses.ts';
import { sampleChoices } from '../model/bags.ts';
import {
  changeLoyalty,
  completeAction,
  joinLoyalty,
  redeemPoints,
  rewardPurchase,
} from '../model/loyalty.ts';
import type { Order } from '../model/orders.ts';
import { createOrder, keepAsSample } from '../model/orders.ts';
import { addInstrument, saveCard } from '../model/payments.ts';
import type { Member } from '../model/shoppers.ts';
import { createMember } from '../model/shoppers.ts';
import type { SandboxContext } from '../types.ts';

/** The account to try the shop with. It exists on this machine alone. */
export const SAMPLE_MEMBER = { email: 'robin@mirelka.example', password: 'Sneakers-2024' };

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

export const createSampleMember = (context: SandboxContext): Member => {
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
  placeSampleOrders(context, member);
  joinLoyalty(context, member.id);
  changeLoyalty(context, member.id, { optedInAt: '2022-03-20' });
  rewardPurchase(context, member.id, 'Earlier Orders', 640);
  completeAction(context, member.id, 'instagramFollow');
  redeemPoints(context, member.id, 3);
  return member;
};

const saveSampleCards = (context: SandboxContext, userId: number): void => {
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
  card('MC', '4444', year + 2, `${year - 1}-06-02T10:00:00.000Z`, true);
  card('AMEX', '0005', year - 1, `${year - 2}-03-14T10:00:00.000Z`);
};

/** Paid orders of some time ago; the oldest has a date in the platform's older form. */
const placeSampleOrders = (context: SandboxContext, member: Member): void => {
  const choices = sampleChoices(context, 5);
  const daysAgo = (days: number) => new Date(context.now().getTime() - days * 86_400_000).toISOString();
  const place = (createdDate: string, progress: string, from: number, to: number) =>
    choices[to - 1] &&
    createSampleOrder(context, choices.slice(from, to), {
      ...SENT_HOME,
      ownerId: member.id,
      isGuest: false,
      email: member.email,
      createdDate,
      progress,
      charges: [{ id: `sample-${from}`, status: 'Completed', returnUrl: '', cancelUrl: '' }],
    });
  place('/Date(1650000000000)/', 'OrderDelivered', 0, 1);
  place(daysAgo(40), 'Cancelled', 1, 2);
  place(daysAgo(6), 'OrderShipped', 2, 4);
  place(daysAgo(1), 'Processing', 4, 5);
};

/** Two open orders with fixed numbers, payment intents included: one without addresses, one ready to pay. */
export const keepSampleOrders = (context: SandboxContext): void => {
  const choices = sampleChoices(context, 3);
  if (choices.length === 0) return;
  const fixed = (id: number) => ({ id, intentId: `00000000-0000-4000-8000-${String(id).padStart(12, '0')}` });
  const empty = createSampleOrder(context, choices, fixed(187655280));
  const ready = createSampleOrder(context, choices, { ...fixed(187708122), ...SENT_HOME });
  addInstrument(context, ready.intentId, { method: 'PayPal', option: 'PayPal' });
  for (const { id } of [empty, ready]) keepAsSample(context, id);
};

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
