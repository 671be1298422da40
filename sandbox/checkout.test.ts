import assert from 'node:assert/strict';
import { afterEach, beforeEach, test } from 'node:test';

import { LOCAL_PATHS } from '../config/localPlatform.ts';
import { addToBag, bagCount, NEW_YORK, orderBag, RETURN } from './testing/checkout.ts';
import type { Shop } from './testing/shop.ts';
import { openShop } from './testing/shop.ts';

let shop: Shop;
beforeEach(async () => {
  shop = await openShop();
});
afterEach(() => shop.close());

test('a bag holds no more than there is in stock, and equal lines are one', async () => {
  const guest = await shop.guest();
  await addToBag(guest, { quantity: 3 });
  const full = await addToBag(guest, { quantity: 2 });
  assert.deepEqual(
    full.body.items.map(({ quantity }: { quantity: number }) => quantity),
    [5],
  );
  const refused = await addToBag(guest);
  assert.equal(refused.body.errors[0].code, 10023);
  // The same size from the other merchant is a line of its own, at its own price.
  const { body } = await addToBag(guest, { merchantId: 12949 });
  assert.equal(body.count, 6);
  assert.equal(body.bagSummary.grandTotal, 580);

  const other = (await addToBag(guest, { size: 32 })).body.items.at(-1);
  const bag = `/commerce/v1/bags/${guest.profile.bagId}`;
  await guest.call(`PATCH ${bag}/items/${full.body.items[0].id}`, { quantity: 1, size: 28, scale: 16319 });
  const joined = await guest.call(`PATCH ${bag}/items/${other.id}`, { quantity: 1, size: 28, scale: 16319 });
  assert.deepEqual(joined.body.items.map(({ quantity }: { quantity: number }) => quantity).sort(), [1, 2]);
});

test('totals follow the address, the delivery and the promo code', async () => {
  const guest = await shop.guest();
  await addToBag(guest, { quantity: 2 });
  const { path, checkout } = await orderBag(guest);
  const totals = ({ checkoutOrder: order }: typeof checkout) => [
    order.subTotalAmount,
    order.totalDiscount,
    order.totalShippingFee,
    order.totalDomesticTaxes,
    order.grandTotal,
  ];
  assert.deepEqual(totals(checkout), [200, 0, 12, 18.82, 230.82]);
  const express = await guest.call(`PATCH ${path}`, { shippingOption: checkout.shippingOptions[1] });
  assert.deepEqual(totals(express.body), [200, 0, 25, 19.97, 244.97]);
  const discounted = await guest.call(`PUT ${path}/promocodes`, { promocode: 'mirelka10' });
  assert.deepEqual(totals(discounted.body), [200, 20, 25, 18.19, 223.19]);
  const without = await guest.call(`DELETE ${path}/promocodes`);
  assert.deepEqual(totals(without.body), totals(express.body));
  const unknown = await guest.call(`PUT ${path}/promocodes`, { promocode: 'NOPE' });
  assert.equal(unknown.body.errors[0].message, 'This promo code is not valid.');
});

test("an order counts in its region's money", async () => {
  const guest = await shop.guest();
  await addToBag(guest);
  const order = await guest.call(
    'POST /checkout/v1/orders',
    { bagId: guest.profile.bagId },
    { 'ov-country': 'CN' },
  );
  const { currency, formattedSubTotalAmount, shippingAddress } = order.body.checkoutOrder;
  assert.deepEqual([currency, formattedSubTotalAmount, shippingAddress.country.id], ['CNY', '￥700', 42]);
});

test('a card pays at once: the bag is empty, the order is in the history, and paying again changes nothing', async () => {
  const member = await shop.member();
  await addToBag(member, { quantity: 2 });
  const { path, instruments, checkout } = await orderBag(member);
  const early = await member.call(`POST ${path}/charges`, RETURN);
  assert.equal(early.status, 400);
  assert.equal(await bagCount(member), 2);

  const cards = (await member.call('GET /payment/v1/tokens')).body;
  const payment = (paymentOption: string, rest: Record<string, unknown> = {}) => ({
    method: 'CreditCard',
    token: cards.find((card: { paymentOption: string }) => card.paymentOption === paymentOption).id,
    ...rest,
  });
  assert.equal((await member.call(`POST ${instruments}`, payment('AMEX'))).status, 400, 'expired');
  assert.equal(
    (await member.call(`POST ${instruments}`, payment('MC'))).status,
    400,
    'needs its security code',
  );
  assert.equal(
    (await member.call(`POST ${instruments}`, payment('MC', { data: { cardCvv: '123' } }))).status,
    200,
  );

  const points = async () => (await member.call('GET /mk/loyalty/v1/user')).body.points_balance;
  const before = await points();
  const charge = await member.call(`POST ${path}/charges`, RETURN);
  assert.equal(charge.body.status, 'Completed');
  const again = await member.call(`POST ${path}/charges`, RETURN);
  assert.deepEqual(again.body, charge.body);
  assert.equal(await bagCount(member), 0);
  assert.equal((await points()) - before, 200);
  const [latest] = (await member.call('GET /legacy/v1/orders')).body.items.entries;
  assert.deepEqual([latest.id, latest.status], [checkout.checkoutOrder.orderId, 'Processing']);
  assert.equal((await member.call(`PATCH ${path}`, { email: 'late@shop.example' })).status, 400);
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
    const { body: charge } = await payWith('PayPal');
    assert.equal(charge.status, 'Processing');
    // Clients close the page as soon as its address contains one of these.
    assert.doesNotMatch(charge.redirectUrl, /shop-web|payment-webview-cancel/);
    const answer = await shop.call(`POST ${charge.redirectUrl.replace(shop.origin, '')}/${decision}`);
    assert.deepEqual([answer.status, answer.headers.get('location')], [303, address]);
    assert.equal((await guest.call(`GET ${path}/charges/${charge.id}`)).body.status, status);
    assert.equal(await bagCount(guest), left);
  }
});

test('an order of single items leaves the bag alone', async () => {
  const guest = await shop.guest();
  await addToBag(guest);
  const items = [{ productId: 1002, merchantId: 11218, variantId: '1002-28', quantity: 1 }];
  const { body: order } = await guest.call('POST /checkout/v1/orders', { items, usePaymentIntent: true });
  await guest.call(`PATCH /checkout/v1/orders/${order.id}`, { shippingAddress: NEW_YORK });
  const instruments = `/payment/v1/intents/${order.checkoutOrder.paymentIntentId}/instruments`;
  await guest.call(`POST ${instruments}`, { method: 'ApplePay', token: { paymentData: {} } });
  assert.equal(
    (await guest.call(`POST /checkout/v1/orders/${order.id}/charges`, RETURN)).body.status,
    'Completed',
  );
  assert.equal(await bagCount(guest), 1);
});

test('a reward costs its points and is good for one order of its owner', async () => {
  const member = await shop.member();
  const redeem = (id: number) => member.call('POST /mk/loyalty/v1/redeem', { redemption_option_id: id });
  assert.equal((await redeem(4)).status, 400);
  const { reward_text: promocode } = (await redeem(1)).body;
  const { points_balance: points, history_items: history } = (
    await member.call('GET /mk/loyalty/v1/user?with_history=true')
  ).body;
  assert.deepEqual([points, history[0].points, history[0].status], [295, -100, promocode]);

  const guest = await shop.guest();
  await addToBag(guest);
  const stranger = await orderBag(guest);
  assert.equal((await guest.call(`PUT ${stranger.path}/promocodes`, { promocode })).status, 400);

  await addToBag(member);
  const [first, second] = [await orderBag(member), await orderBag(member)];
  for (const { path } of [first, second]) {
    const { body } = await member.call(`PUT ${path}/promocodes`, { promocode });
    assert.equal(body.checkoutOrder.totalDiscount, 10);
  }
  assert.equal((await first.payWith('ApplePay')).body.status, 'Completed');
  const refused = await second.payWith('ApplePay');
  assert.equal(refused.body.errors[0].message, 'This promo code has already been used.');
});

test('a campaign pays once', async () => {
  const { call } = await shop.member();
  const action = { type: 'CustomAction', action_name: 'Push Notification Signup' };
  for (let time = 1; time <= 2; time += 1) await call('POST /mk/loyalty/v1/actions', action);
  assert.equal((await call('GET /mk/loyalty/v1/user')).body.points_balance, 495);
});

test('a typed card joins the intent, can be kept, and leads to what its number says', async () => {
  const member = await shop.member();
  const cases = {
    '4111111111111111': 'Completed',
    '4000000000000002': 'Error',
    '4000000000003220': 'Processing',
  };
  for (const [cardNumber, status] of Object.entries(cases)) {
    await addToBag(member);
    const { path, instruments, checkout } = await orderBag(member);
    const card = { cardNumber, expiryMonth: 12, expiryYear: 2030, cardHolderName: 'Ada Field' };
    const { body } = await shop.call(`POST ${LOCAL_PATHS.cardPage}`, {
      paymentIntentId: checkout.checkoutOrder.paymentIntentId,
      ...card,
    });
    const id = body.createdAt.split('/').at(-1);
    const count = async () => (await member.call('GET /payment/v1/tokens')).body.length;
    const before = await count();
    for (let time = 1; time <= 2; time += 1) {
      await member.call(`PUT ${instruments}/${id}`, { createToken: true });
    }
    assert.equal((await count()) - before, 1);
    const [instrument] = (await member.call(`GET ${instruments}`)).body;
    assert.equal(instrument.data.cardLastDigits, cardNumber.slice(-4));
    assert.equal((await member.call(`POST ${path}/charges`, RETURN)).body.status, status);
  }
});

test('sample orders start anew for each shopper', async () => {
  const [first, second] = [await shop.guest(), await shop.guest()];
  const path = '/checkout/v1/orders/187655280';
  await first.call(`PATCH ${path}`, { shippingAddress: NEW_YORK });
  const { body } = await second.call(`PATCH ${path}`, {});
  assert.equal(body.checkoutOrder.shippingAddress.firstName, '');
  const ready = await second.call('POST /checkout/v1/orders/187708122/charges', RETURN);
  assert.equal(ready.body.status, 'Processing');
  const instruments = '/payment/v1/intents/00000000-0000-4000-8000-000187708122/instruments';
  assert.equal((await second.call(`GET ${instruments}`)).body[0].method, 'PayPal');
});
