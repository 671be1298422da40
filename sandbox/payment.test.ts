import assert from 'node:assert/strict';
import { afterEach, beforeEach, test } from 'node:test';

import { LOCAL_PATHS } from '../config/localPlatform.ts';
import { catalogue } from './catalogue/index.ts';
import { addToBag, bagCount, NEW_YORK, orderBag, RETURN } from './testing/checkout.ts';
import type { Answer, Shop } from './testing/shop.ts';
import { openShop } from './testing/shop.ts';

type Member = Awaited<ReturnType<Shop['member']>>;
type Shopper = Pick<Member, 'call' | 'profile'>;
type Order = Awaited<ReturnType<typeof orderBag>>;
type SavedCard = { id: string; paymentOption: string; cardLast4Numbers: string };

let shop: Shop;
beforeEach(async () => {
  shop = await openShop();
});
afterEach(() => shop.close());

const cardsOf = async ({ call }: Member): Promise<SavedCard[]> => (await call('GET /payment/v1/tokens')).body;
const errorOf = ({ status, body }: Answer) => [status, body.errors[0].code];
const onPage = ({ body }: Answer, decision: string) =>
  shop.call(`POST ${body.redirectUrl.replace(shop.origin, '')}/${decision}`);

test('a saved card pays once, and the order is in the history with the same total', async () => {
  const member = await shop.member();
  await addToBag(member, { quantity: 2 });
  const { path, instruments, checkout, charge, payWith } = await orderBag(member);
  assert.equal((await charge()).status, 400);

  const cards = await cardsOf(member);
  const payment = (paymentOption: string, cardCvv?: string) => ({
    method: 'CreditCard',
    token: cards.find(card => card.paymentOption === paymentOption)?.id,
    ...(cardCvv && { data: { cardCvv } }),
  });
  assert.equal((await member.call(`POST ${instruments}`, payment('AMEX'))).status, 400, 'expired');
  assert.equal((await member.call(`POST ${instruments}`, payment('MC'))).status, 400, 'asks for its code');

  const points = async () => (await member.call('GET /mk/loyalty/v1/user')).body.points_balance;
  const before = await points();
  // The shopper goes on shopping in another tab.
  await addToBag(member, { quantity: 1 });
  await addToBag(member, { size: 32 });
  const paid = await payWith('CreditCard', payment('MC', '123'));
  assert.equal(paid.body.status, 'Completed');
  assert.deepEqual((await charge()).body, paid.body);
  assert.equal(await bagCount(member), 2);
  assert.equal((await points()) - before, 200);
  assert.equal((await member.call(`PATCH ${path}`, { email: 'late@shop.example' })).status, 400);

  const [latest] = (await member.call('GET /legacy/v1/orders')).body.items.entries;
  const { orderId, grandTotal } = checkout.checkoutOrder;
  assert.deepEqual([latest.id, latest.status], [orderId, 'Processing']);
  assert.equal((await member.call(`GET /legacy/v1/orders/${orderId}`)).body.grandTotal, grandTotal);
});

test('a wallet is paid, declined or cancelled on its own page', async () => {
  const guest = await shop.guest();
  await addToBag(guest);
  const cases = [
    ['cancel', RETURN.cancelUrl, 'Processing', 1],
    ['decline', RETURN.returnUrl, 'Error', 1],
    ['pay', RETURN.returnUrl, 'Completed', 0],
  ] as const;
  for (const [decision, address, status, left] of cases) {
    const { path, payWith } = await orderBag(guest);
    const charge = await payWith('PayPal');
    assert.equal(charge.body.status, 'Processing');
    // Clients close the page as soon as its address contains one of these.
    assert.doesNotMatch(charge.body.redirectUrl, /shop-web|payment-webview-cancel/);
    const answer = await onPage(charge, decision);
    assert.deepEqual([answer.status, answer.headers.get('location')], [303, address]);
    assert.equal((await guest.call(`GET ${path}/charges/${charge.body.id}`)).body.status, status);
    assert.equal(await bagCount(guest), left);
  }
});

test('a payment page takes the sum that it showed, or nothing', async () => {
  const guest = await shop.guest();
  await addToBag(guest);
  const { path, checkout, payWith } = await orderBag(guest);
  const charge = await payWith('PayPal');
  const page = charge.body.redirectUrl.replace(shop.origin, '');
  assert.ok((await shop.call(`GET ${page}`)).body.includes(checkout.checkoutOrder.formattedGrandTotal));
  await guest.call(`PATCH ${path}`, { shippingOption: checkout.shippingOptions[1] });
  assert.equal((await onPage(charge, 'pay')).headers.get('location'), page);
  assert.match((await shop.call(`GET ${page}`)).body, /order has changed/);
  assert.equal((await guest.call(`GET ${path}/charges/${charge.body.id}`)).body.status, 'Error');
  assert.equal(await bagCount(guest), 1);
});

test("what a guest pays for leaves the bag that has it by now, another guest's or the account's", async () => {
  const [guest, nextGuest] = [await shop.guest(), await shop.guest()];
  await addToBag(guest, { quantity: 2 });
  const charge = await (await orderBag(guest)).payWith('PayPal');
  const member = await shop.member();
  await addToBag(member, { quantity: 1 });
  await addToBag(member, { size: 32 });
  const merge = ({ call, profile }: Shopper, source: Shopper) =>
    call(`POST /commerce/v1/bags/${profile.bagId}/merge/${source.profile.bagId}`);
  await merge(nextGuest, guest);
  await merge(member, nextGuest);
  assert.equal(await bagCount(member), 4);
  await onPage(charge, 'pay');
  assert.equal(await bagCount(member), 2);
});

test('a payment page takes nothing once its instrument was deleted', async () => {
  const guest = await shop.guest();
  await addToBag(guest);
  const { instruments, payWith } = await orderBag(guest);
  const charge = await payWith('PayPal');
  const { body: attached } = await guest.call(`GET ${instruments}`);
  await guest.call(`DELETE ${instruments}/${attached[0].id}`);
  await onPage(charge, 'pay');
  assert.equal(await bagCount(guest), 1);
});

test('an order is charged only for its own total, complete and by a way to pay that takes it', async () => {
  const guest = await shop.guest();
  await addToBag(guest);
  const order = await orderBag(guest);
  for (const value of [111.99, 0]) {
    assert.deepEqual(errorOf(await order.payWith('PayPal', { amounts: [{ value }] })), [400, 10010]);
  }

  const { body: bare } = await guest.call('POST /checkout/v1/orders', { bagId: guest.profile.bagId });
  for (const change of [{ shippingAddress: NEW_YORK }, { billingAddress: NEW_YORK }]) {
    const refused = await guest.call(`POST /checkout/v1/orders/${bare.id}/charges`, RETURN);
    assert.deepEqual(errorOf(refused), [400, 10010]);
    await guest.call(`PATCH /checkout/v1/orders/${bare.id}`, change);
  }
  const unsigned = await guest.call(`POST /checkout/v1/orders/${bare.id}/charges`, RETURN);
  assert.match(unsigned.body.errors[0].message, /email/);

  await addToBag(guest, { productId: 1003, quantity: 30 });
  assert.deepEqual(errorOf(await (await orderBag(guest)).payWith('KlarnaPayLater')), [400, 10010]);
});

test('an unknown order and that of another shopper are refused alike', async () => {
  const [first, second] = [await shop.guest(), await shop.guest()];
  await addToBag(first);
  const { path } = await orderBag(first);
  for (const refused of [path, '/checkout/v1/orders/1']) {
    assert.deepEqual(errorOf(await second.call(`PATCH ${refused}`, {})), [404, 10018]);
  }
});

test('an order of single items leaves the bag alone', async () => {
  const guest = await shop.guest();
  await addToBag(guest);
  const items = [{ productId: 1002, merchantId: 11218, variantId: '1002-28', quantity: 1 }];
  const { body: order } = await guest.call('POST /checkout/v1/orders', { items, usePaymentIntent: true });
  const path = `/checkout/v1/orders/${order.id}`;
  const change = { shippingAddress: NEW_YORK, billingAddress: NEW_YORK, email: 'ada@field.example' };
  const { checkoutOrder } = (await guest.call(`PATCH ${path}`, change)).body;
  await guest.call(`POST /payment/v1/intents/${checkoutOrder.paymentIntentId}/instruments`, {
    method: 'ApplePay',
    token: { paymentData: {} },
    amounts: [{ value: checkoutOrder.grandTotal }],
  });
  assert.equal((await guest.call(`POST ${path}/charges`, RETURN)).body.status, 'Completed');
  assert.equal(await bagCount(guest), 1);
});

/** Types a card into the card page and completes it, as a client does. */
const typeCard = async (member: Member, order: Order, cardNumber: string): Promise<void> => {
  const { body } = await shop.call(`POST ${LOCAL_PATHS.cardPage}`, {
    paymentIntentId: order.checkout.checkoutOrder.paymentIntentId,
    cardNumber,
    expiryMonth: 12,
    expiryYear: 2030,
    cardHolderName: 'Ada Field',
  });
  const instrument = `${order.instruments}/${body.createdAt.split('/').at(-1)}`;
  await member.call(`PUT ${instrument}`, { createToken: true, amounts: await order.amounts() });
  assert.equal((await member.call(`GET ${instrument}`)).body.data.cardLastDigits, cardNumber.slice(-4));
};

test('a typed card leads to what its number says, and is kept once when it has paid', async () => {
  const member = await shop.member();
  const before = (await cardsOf(member)).length;
  const cases = [
    ['4000000000000002', 'Error', []],
    ['4000000000003220', 'Processing', []],
    ['4111111111111111', 'Completed', ['1111']],
    ['4111111111111111', 'Completed', ['1111']],
  ] as const;
  for (const [cardNumber, status, kept] of cases) {
    await addToBag(member);
    const order = await orderBag(member);
    await typeCard(member, order, cardNumber);
    assert.equal((await order.charge()).body.status, status);
    const cards = (await cardsOf(member)).slice(before);
    assert.deepEqual(
      cards.map(({ cardLast4Numbers }) => cardLast4Numbers),
      kept,
    );
  }
  await addToBag(member);
  const order = await orderBag(member);
  await typeCard(member, order, '4000000000003220');
  await onPage(await order.charge(), 'pay');
  assert.equal((await cardsOf(member)).at(-1)?.cardLast4Numbers, '3220');
});

test('a sample order is the same for everybody, and again when it was paid', async context => {
  const shop = await openShop({ catalogue });
  context.after(() => shop.close());
  const [first, second] = [await shop.guest(), await shop.guest()];
  const empty = '/checkout/v1/orders/187655280';
  await first.call(`PATCH ${empty}`, { shippingAddress: NEW_YORK });
  const { checkoutOrder } = (await second.call(`PATCH ${empty}`, {})).body;
  assert.deepEqual([checkoutOrder.shippingAddress.firstName, checkoutOrder.grandTotal], ['', 764]);

  const ready = '/checkout/v1/orders/187708122';
  for (let time = 1; time <= 2; time += 1) {
    const { body: charge } = await second.call(`POST ${ready}/charges`, RETURN);
    const page = charge.redirectUrl.replace(shop.origin, '');
    assert.match((await shop.call(`GET ${page}`)).body, /PayPal[^]*\$45\.75/);
    await shop.call(`POST ${page}/pay`);
    assert.equal((await second.call(`GET ${ready}/charges/${charge.id}`)).body.status, 'Completed');
  }
});
