/*
 * Follows shoppers from bag to payment: guests and members fill a bag, turn it into an order,
 * change its delivery or promo code, and in one test pay. Helpers send the usual requests and hand
 * back the answers and the path of the order, on which the later calls build. The expected sums
 * share one basis: the default item costs 100, and economy delivery costs 12 for goods of 200 but
 * nothing for 300. Every test has its own shop, while the catalogue object is shared, so a test
 * that changes it has to put it back.
 */
import assert from 'node:assert/strict';
import { afterEach, beforeEach, test } from 'node:test';

import { addToBag, orderBag } from './testing/checkout.ts';
import { testCatalogue } from './testing/products.ts';
import type { Shop } from './testing/shop.ts';
import { openShop } from './testing/shop.ts';

/**
 * Opened anew before each test, so bags, orders and points don't carry over and the tests can
 * expect exact sums.
 */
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
  // The stock is 5, which 3 and then 2 have filled as one line, so even a single further piece is
  // refused.
  const refused = await addToBag(guest);
  assert.equal(refused.body.errors[0].code, 10023);
  // The same size from the other merchant is a line of its own, at its own price.
  const { body } = await addToBag(guest, { merchantId: 12949 });
  assert.equal(body.count, 6);
  // Five pieces at 100 and one at 80, with free delivery.
  assert.equal(body.bagSummary.grandTotal, 580);

  const other = (await addToBag(guest, { size: 32 })).body.items.at(-1);
  const bag = `/commerce/v1/bags/${guest.profile.bagId}`;
  // Both lines move to size 28 with quantity 1. The second move meets the first line, and the two
  // become one line of 2, while the other merchant's line keeps its 1. Sorting makes the check
  // independent of the order of the lines.
  await guest.call(`PATCH ${bag}/items/${full.body.items[0].id}`, { quantity: 1, size: 28, scale: 16319 });
  const joined = await guest.call(`PATCH ${bag}/items/${other.id}`, { quantity: 1, size: 28, scale: 16319 });
  assert.deepEqual(joined.body.items.map(({ quantity }: { quantity: number }) => quantity).sort(), [1, 2]);
});

test('what has sold out since leaves the bag piece by piece', async t => {
  const guest = await shop.guest();
  const { body } = await addToBag(guest, { quantity: 2 });
  const offer = testCatalogue.findProduct(1001)!.sizes[0]!.offers[0]!;
  const { quantity: stock } = offer;
  // The offer is part of the shared catalogue, so its stock must come back even when an assertion
  // below fails.
  t.after(() => (offer.quantity = stock));
  offer.quantity = 0;
  const setTo = (quantity: number) =>
    guest.call(`PATCH /commerce/v1/bags/${guest.profile.bagId}/items/${body.items[0].id}`, { quantity });
  // Without stock the line of 2 can't grow to 3, but it may still shrink to 1, and 0 empties the
  // bag.
  assert.equal((await setTo(3)).body.errors[0].code, 10023);
  assert.equal((await setTo(1)).body.count, 1);
  assert.equal((await setTo(0)).body.count, 0);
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
  // The taxes fit 8.875% of goods less discount plus delivery: 212 gives 18.815, rounded to 18.82,
  // and together 230.82.
  assert.deepEqual(totals(checkout), [200, 0, 12, 18.82, 230.82]);
  const express = await guest.call(`PATCH ${path}`, { shippingOption: checkout.shippingOptions[1] });
  assert.deepEqual(totals(express.body), [200, 0, 25, 19.97, 244.97]);
  // The code counts in lower case too. Its 10% is taken from the goods alone, 20 of 200, and the
  // taxed sum falls from 225 to 205.
  const discounted = await guest.call(`PUT ${path}/promocodes`, { promocode: 'mirelka10' });
  assert.deepEqual(totals(discounted.body), [200, 20, 25, 18.19, 223.19]);
  const without = await guest.call(`DELETE ${path}/promocodes`);
  assert.deepEqual(totals(without.body), totals(express.body));
});

test('economy delivery costs nothing for a large order, and a final sale code takes that back', async () => {
  const guest = await shop.guest();
  await addToBag(guest, { quantity: 3 });
  const { path, checkout } = await orderBag(guest);
  const prices = (answer: typeof checkout) =>
    answer.shippingOptions.map(({ price }: { price: number }) => price);
  assert.deepEqual([prices(checkout), checkout.checkoutOrder.totalShippingFee], [[0, 25], 0]);
  // The code pays for delivery whatever the size of the order, so economy returns to 12 both among
  // the options and in the order's fee.
  const { body } = await guest.call(`PUT ${path}/promocodes`, { promocode: 'FINAL_SALE_1' });
  assert.deepEqual([prices(body), body.checkoutOrder.totalShippingFee], [[12, 25], 12]);
});

test('a promo code says why it does not count', async () => {
  const guest = await shop.guest();
  await addToBag(guest);
  const { path } = await orderBag(guest);
  const cases = {
    NOPE: 'This promo code is not valid.',
    SPRING21: 'This promo code has expired.',
    BIGBAG50: 'This promo code is for orders from $500.',
  };
  for (const [promocode, message] of Object.entries(cases)) {
    const { status, body } = await guest.call(`PUT ${path}/promocodes`, { promocode });
    // Status and code are the same for all three, so only the message tells the reasons apart.
    assert.deepEqual([status, body.errors[0].code, body.errors[0].message], [400, 180001, message]);
  }
  const inChinese = { 'accept-language': 'zh-CN' };
  const refused = await guest.call(`PUT ${path}/promocodes`, { promocode: 'SPRING21' }, inChinese);
  assert.equal(refused.body.errors[0].message, '此优惠码已过期。');
  const { body } = await guest.call(`PUT ${path}/promocodes`, { promocode: 'TAKE20' });
  assert.equal(body.checkoutOrder.totalDiscount, 20);
});

test('a bag estimates the total of its order before taxes', async () => {
  const guest = await shop.guest();
  // Each pass adds one more piece to the same bag, so the rows have to stay in this order.
  for (const totals of [
    [100, 12, 112],
    [200, 12, 212],
    [300, 0, 300],
  ]) {
    const { subTotalAmount, totalShippingFee, grandTotal } = (await addToBag(guest)).body.bagSummary;
    assert.deepEqual([subTotalAmount, totalShippingFee, grandTotal], totals);
  }
});

test("an order counts in its region's money", async () => {
  const guest = await shop.guest();
  await addToBag(guest);
  // The bag was filled without a region; the header of this request alone makes the order count in
  // yuan.
  const order = await guest.call(
    'POST /checkout/v1/orders',
    { bagId: guest.profile.bagId },
    { 'ov-country': 'CN' },
  );
  const { currency, formattedSubTotalAmount, shippingAddress } = order.body.checkoutOrder;
  assert.deepEqual([currency, formattedSubTotalAmount, shippingAddress.country.id], ['CNY', '¥700', 42]);
});

test('a reward costs its points and is good for one order of its owner', async () => {
  const member = await shop.member();
  const redeem = (id: number) => member.call('POST /mk/loyalty/v1/redeem', { redemption_option_id: id });
  // The refused redemption must cost nothing: 395 points less the 100 of the next one leave 295.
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
  // Both orders come from one bag and both accept the code, because entering it doesn't use it up.
  // Paying the first order does, so the second is refused only when it is paid.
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
  // One after the other, so that the second call comes when the first is already paid. The balance
  // goes from 395 to 495, not to 595.
  for (let time = 1; time <= 2; time += 1) await call('POST /mk/loyalty/v1/actions', action);
  assert.equal((await call('GET /mk/loyalty/v1/user')).body.points_balance, 495);
});
