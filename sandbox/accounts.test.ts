import assert from 'node:assert/strict';
import { afterEach, beforeEach, test } from 'node:test';

import { SAMPLE_MEMBER } from './control/sampleData.ts';
import { addToBag, bagCount, orderBag } from './testing/checkout.ts';
import type { Shop } from './testing/shop.ts';
import { openShop } from './testing/shop.ts';

const DENIED = 'Authorization has been denied for this request.';

let shop: Shop;
let now: Date;
beforeEach(async () => {
  now = new Date('2024-05-01T12:00:00Z');
  shop = await openShop({ now: () => now });
});
afterEach(() => shop.close());

test('a missing, forged, expired or too weak token is denied in the words that clients know', async () => {
  const guest = await shop.guest();
  const denied = [
    await shop.anybody('GET /settings/v1/sitefeatures'),
    await shop.anybody('GET /settings/v1/sitefeatures', undefined, { authorization: 'Bearer forged' }),
    await guest.call('GET /account/v1/users/me'),
    await guest.call('GET /mk/loyalty/v1/user'),
  ];
  now = new Date(now.getTime() + 3600_000);
  denied.push(await guest.call('GET /settings/v1/sitefeatures'));
  for (const { status, body } of denied) {
    assert.equal(status, 401);
    assert.equal(body.errors[0].message, DENIED);
    assert.equal('status' in body, false);
  }
});

test('a guest gets tokens for thirty days', async () => {
  const { profile } = await shop.guest();
  const takeToken = () =>
    shop.anybody('POST /authentication/v1/guesttokens', { guestUserId: profile.id }, { 'x-api-key': 'test' });
  now = new Date('2024-05-31T11:59:00Z');
  assert.equal((await takeToken()).status, 200);
  now = new Date('2024-05-31T12:00:00Z');
  assert.equal((await takeToken()).status, 400);
});

test('nobody reaches what belongs to another shopper', async () => {
  const member = await shop.member();
  await addToBag(member);
  const { path, instruments } = await orderBag(member);
  const address = (await member.call('GET /legacy/v1/addressbook')).body[0];
  const order = (await member.call('GET /legacy/v1/orders')).body.items.entries[0];

  const account = { email: 'eve@shop.example', password: 'Secret-1', countryCode: 'US' };
  const guest = await shop.guest();
  await guest.call('POST /account/v1/users', account);
  const { call, profile } = await shop.member(account);
  const bag = `/commerce/v1/bags/${member.profile.bagId}`;
  const attempts = [
    `GET ${bag}`,
    `POST ${bag}/items`,
    `POST /commerce/v1/bags/${profile.bagId}/merge/${member.profile.bagId}`,
    `GET /commerce/v1/wishlists/${member.profile.wishlistId}`,
    `POST /commerce/v1/wishlists/${profile.wishlistId}/merge/${member.profile.wishlistId}`,
    `PATCH ${path}`,
    `POST ${path}/charges`,
    `GET ${instruments}`,
    `GET /account/v1/users/${member.profile.id}/addresses`,
    `DELETE /legacy/v1/addressbook/${address.id}`,
    `GET /legacy/v1/orders/${order.id}`,
    `PATCH /api/legacy/v1/users/${member.profile.id}`,
  ];
  for (const attempt of attempts) {
    const { status, body } = await call(attempt, attempt.startsWith('GET') ? undefined : {});
    assert.equal(status, 404, attempt);
    assert.ok(body.errors[0].message, attempt);
  }
  assert.equal(await bagCount(member), 1);
});

test("a guest's bag and wishlist move into the account once", async () => {
  const guest = await shop.guest();
  await addToBag(guest, { quantity: 2 });
  await addToBag(guest, { size: 32 });
  const wish = { productId: 1002, merchantId: 11218 };
  await guest.call(`POST /commerce/v1/wishlists/${guest.profile.wishlistId}/items`, wish);

  const member = await shop.member();
  await addToBag(member, { quantity: 4 });
  const wishlist = `/commerce/v1/wishlists/${member.profile.wishlistId}`;
  await member.call(`POST ${wishlist}/items`, wish);
  for (let attempt = 1; attempt <= 2; attempt += 1) {
    await member.call(`POST /commerce/v1/bags/${member.profile.bagId}/merge/${guest.profile.bagId}`);
    await member.call(`POST ${wishlist}/merge/${guest.profile.wishlistId}`);
  }
  // Four and two of the same size make five, as there are no more.
  assert.equal(await bagCount(member), 6);
  assert.equal((await member.call(`GET ${wishlist}`)).body.count, 1);
  assert.equal(await bagCount(guest), 0);
});

test('a favorite costs what the cheapest merchant asks who has its size', async () => {
  const { call, profile } = await shop.guest();
  const items = `POST /commerce/v1/wishlists/${profile.wishlistId}/items`;
  for (const [size, price] of [
    [28, 80],
    [32, 100],
  ]) {
    const { body } = await call(items, { productId: 1001, merchantId: 11218, size });
    assert.equal(body.items[0].price.priceInclTaxes, price);
  }
});

test('a changed e-mail address and password count for later logins, and the running token stays good', async () => {
  const { call, profile } = await shop.member();
  const users = `/api/legacy/v1/users/${profile.id}`;
  const email = 'new@mirelka.example';
  const refused = await call(`PATCH ${users}`, { email, currentPassword: 'wrong' });
  assert.equal(refused.status, 400);
  const changed = await call(`PATCH ${users}`, { email, currentPassword: SAMPLE_MEMBER.password });
  assert.equal(changed.body.email, email);
  const passwords = { oldPassword: SAMPLE_MEMBER.password, newPassword: ' New pass 1', userId: profile.id };
  assert.equal((await call('POST /api/legacy/v1/account/password/change', passwords)).status, 200);
  assert.equal((await call('GET /account/v1/users/me')).status, 200);

  assert.equal((await shop.member({ email, password: ' New pass 1' })).profile.id, profile.id);
  const grant = { grantType: 'password', username: SAMPLE_MEMBER.email, password: SAMPLE_MEMBER.password };
  const old = await shop.anybody('POST /authentication/v1/tokens', grant, { 'x-api-key': 'test' });
  assert.equal(old.status, 400);
  assert.match(old.body.errors[0].message, /invalid username/);
});

test('a guest who registers finds the orders that were paid with the same address, piece by piece', async () => {
  const guest = await shop.guest();
  await addToBag(guest, { quantity: 2 });
  const { checkout, payWith } = await orderBag(guest);
  await payWith('ApplePay');
  await addToBag(guest);
  const foreign = await orderBag(guest);
  await guest.call(`PATCH ${foreign.path}`, { email: 'bob@field.example' });
  await foreign.payWith('ApplePay');

  const account = { email: 'Ada@field.example', password: 'Secret-1', countryCode: 'US' };
  await guest.call('POST /account/v1/users', account);
  const { call, profile } = await shop.member(account);
  const { entries } = (await call('GET /legacy/v1/orders')).body.items;
  const number = checkout.checkoutOrder.orderId;
  assert.deepEqual(
    entries.map(({ id }: { id: string }) => id),
    [number],
  );
  const { items, subTotalAmount } = (await call(`GET /legacy/v1/orders/${number}`)).body;
  const prices = items.map(({ price }: { price: { priceInclTaxes: number } }) => price.priceInclTaxes);
  assert.deepEqual([prices, subTotalAmount], [[100, 100], 200]);

  const email = 'new@field.example';
  await call(`PATCH /api/legacy/v1/users/${profile.id}`, { email, currentPassword: account.password });
  for (const [address, status] of [
    [email, 200],
    ['ada@field.example', 200],
    ['', 404],
  ] as const) {
    const query = new URLSearchParams({ number: ` #${number}`, email: address });
    assert.equal((await shop.call(`GET /shop-web/track-your-order/status?${query}`)).status, status, address);
  }
});

test('an e-mail address has one account', async () => {
  const guest = await shop.guest();
  const again = { email: SAMPLE_MEMBER.email.toUpperCase(), password: 'x', countryCode: 'US' };
  assert.equal((await guest.call('POST /account/v1/users', again)).status, 409);
});

test('bad input is refused in the form that clients read', async () => {
  const { call, profile } = await shop.guest();
  const items = `POST /commerce/v1/bags/${profile.bagId}/items`;
  const cases: [string, unknown, number][] = [
    [items, '{"productId":', 400],
    [items, '[]', 400],
    [items, 'null', 400],
    [items, `{"size":${'['.repeat(20_000)}${']'.repeat(20_000)}}`, 400],
    [items, { productId: 'x', merchantId: 1, size: 28 }, 400],
    [items, { productId: 1001, merchantId: 11218, size: { id: 1 }, scale: 1 }, 400],
    [items, { productId: 1001, merchantId: 11218, size: 28, quantity: -3 }, 400],
    [items, { productId: 99, merchantId: 11218, size: 28, scale: 16319 }, 404],
    ['POST /checkout/v1/orders', { items: [{ productId: 1001, variantId: 'none', merchantId: 1 }] }, 400],
    ['POST /account/v1/guestusers', { countryCode: '__proto__' }, 400],
    ['GET /commerce/v1/bags/%ff', undefined, 404],
    ['GET /nothing/here', undefined, 404],
  ];
  for (const [request, body, status] of cases) {
    const answer = await call(request, body);
    assert.equal(answer.status, status, `${request} ${JSON.stringify(body)}`);
    assert.equal(typeof answer.body.errors[0].message, 'string');
  }
});
