import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';

import { LOCAL_PATHS, ORDER_TAGS_PATH } from '../config/localPlatform.ts';
import { catalogue } from './catalogue/index.ts';
import * as records from './testing/records.ts';
import type { Shape } from './testing/shape.ts';
import { assertShape } from './testing/shape.ts';
import type { Shop } from './testing/shop.ts';
import { openShop } from './testing/shop.ts';
import type { Product, ProductSize } from './types.ts';

/** Walks every endpoint once, as an app would on its way from the first start to a paid order. */

let shop: Shop;
before(async () => {
  shop = await openShop({ catalogue });
});
after(() => shop.close());

const expect = async (answer: Promise<{ status: number; body: unknown }>, shape: Shape) => {
  const { status, body } = await answer;
  assert.equal(status, 200, JSON.stringify(body));
  assertShape(body, shape);
  // eslint-disable-next-line @typescript-eslint/no-explicit-any
  return body as any;
};

const ADDRESS = {
  firstName: 'Ada',
  lastName: 'Field',
  addressLine1: '1 Main Street',
  city: { name: 'Austin' },
  state: { name: 'Texas', code: 'TX', id: 0 },
  country: { id: 216, name: 'US' },
  zipCode: '73301',
  phone: '5125550100',
  email: 'ada@field.example',
};

/** Two sizes of one product that the shop itself has in stock. */
const [product] = catalogue.sampleProducts(1) as [Product];
const [size, otherSize] = product.sizes.filter(({ offers }) =>
  offers.some(({ merchantId, quantity }) => merchantId === 11218 && quantity > 1),
) as [ProductSize, ProductSize];
const OFFER = {
  productId: product.id,
  merchantId: 11218,
  quantity: 1,
  size: Number(size.sizeId),
  scale: Number(size.scale),
};

test('tokens, guests and members', async () => {
  const key = { 'x-api-key': 'any' };
  const grant = { grantType: 'client_credentials' };
  await expect(shop.anybody('POST /authentication/v1/tokens', grant, key), records.TOKEN);
  const guest = await shop.guest();
  assertShape(guest.profile, records.GUEST);

  const account = {
    firstName: 'Ada',
    lastName: 'Field',
    email: 'ada@field.example',
    password: 'Secret-1',
    countryCode: 'US',
  };
  const created = await expect(guest.call('POST /account/v1/users', account), records.PROFILE);
  assert.equal('password' in created || 'secret' in created, false);

  const member = await shop.member(account);
  assertShape(member.profile, records.PROFILE);
  const details = { phoneNumber: '1', currentPassword: 'Secret-1' };
  await expect(member.call(`PATCH /api/legacy/v1/users/${created.id}`, details), records.PROFILE);
  const passwords = {
    username: account.email,
    oldPassword: 'Secret-1',
    newPassword: 'Secret-2',
    userId: created.id,
  };
  await expect(member.call('POST /api/legacy/v1/account/password/change', passwords), 'record');
  await expect(guest.call('POST /legacy/v1/account/password/recover', { username: account.email }), 'record');
});

test('settings', async () => {
  const { call } = await shop.guest();
  for (const code of ['US', 'CN', 'CA', 'GB']) {
    const country = await expect(call(`GET /settings/v1/countries/${code}`), records.COUNTRY);
    const states = await expect(call(`GET /settings/v1/countries/${code}/states`), 'list');
    for (const state of states) {
      assertShape(state, { id: 'number', countryId: 'number', code: 'text', name: 'text' });
      assert.equal(state.countryId, country.platformId);
    }
  }
  await expect(call('GET /settings/v1/platforminstances/70'), {
    siteKeys: [{ name: 'text', integrationKey: 'text' }],
  });
  await expect(call('GET /settings/v1/sitefeatures'), [{ name: 'text', status: 'boolean' }]);
});

test('bag and wishlist', async () => {
  const { call, profile } = await shop.guest();
  const bag = `/commerce/v1/bags/${profile.bagId}`;
  const filled = await expect(call(`POST ${bag}/items`, OFFER), records.BAG);
  await expect(call(`GET ${bag}?hydrate=true`), records.BAG);
  const line = filled.items[0].id;
  await expect(
    call(`PATCH ${bag}/items/${line}`, { quantity: 2, size: otherSize.sizeId, scale: otherSize.scale }),
    records.BAG,
  );
  await expect(call(`DELETE ${bag}/items/${line}`), { items: 'list', count: 'number' });

  const wishlist = `/commerce/v1/wishlists/${profile.wishlistId}`;
  const wished = await expect(call(`POST ${wishlist}/items`, OFFER), records.WISHLIST);
  const item = wished.items[0].id;
  await expect(call(`GET ${wishlist}?hydrate=true`), records.WISHLIST);
  const change = { quantity: 1, size: otherSize.sizeId, productId: product.id, itemId: item };
  await expect(call(`PATCH ${wishlist}/items/${item}`, change), records.WISHLIST);
  await expect(call(`DELETE ${wishlist}/items/${item}`), { items: 'list', count: 'number' });

  const member = await shop.member();
  await expect(
    member.call(`POST /commerce/v1/bags/${member.profile.bagId}/merge/${profile.bagId}`),
    'record',
  );
  await expect(
    member.call(`POST /commerce/v1/wishlists/${member.profile.wishlistId}/merge/${profile.wishlistId}`),
    'record',
  );
});

test('checkout and payment', async () => {
  const { call, profile } = await shop.member();
  await call(`POST /commerce/v1/bags/${profile.bagId}/items`, OFFER);
  const checkout = await expect(
    call('POST /checkout/v1/orders', { bagId: profile.bagId, usePaymentIntent: true }),
    records.CHECKOUT,
  );
  const order = `/checkout/v1/orders/${checkout.id}`;
  const change = {
    shippingAddress: ADDRESS,
    billingAddress: ADDRESS,
    shippingOption: checkout.shippingOptions[1],
  };
  await expect(call(`PATCH ${order}`, change), records.CHECKOUT);
  await expect(call(`PUT ${order}/promocodes`, { promocode: 'MIRELKA10' }), records.CHECKOUT);
  const { checkoutOrder } = await expect(call(`DELETE ${order}/promocodes`), records.CHECKOUT);
  const tags = { orderId: checkout.id, tags: ['TrackingCorrelationID|abc'] };
  await expect(call(`POST ${ORDER_TAGS_PATH}`, tags), 'record');

  const [card] = await expect(call('GET /payment/v1/tokens'), [records.SAVED_CARD]);
  const instruments = `/payment/v1/intents/${checkout.checkoutOrder.paymentIntentId}/instruments`;
  const payment = {
    payer: { id: '1' },
    amounts: [{ value: checkoutOrder.grandTotal, classification: 'domestic' }],
  };
  const given = { method: 'CreditCard', option: 'VISA', token: card.id, ...payment };
  const { createdAt } = await expect(call(`POST ${instruments}`, given), { createdAt: 'text' });
  const id = createdAt.split('/').at(-1);
  await expect(call(`GET ${instruments}`), [records.INSTRUMENT]);
  await expect(call(`GET ${instruments}/${id}`), records.INSTRUMENT);
  await expect(call(`PUT ${instruments}/${id}`, { ...payment, createToken: false }), records.INSTRUMENT);
  const addresses = { returnUrl: `${shop.origin}/shop-web`, cancelUrl: `${shop.origin}/shop-web/cancel` };
  const charge = await expect(call(`POST ${order}/charges`, addresses), records.CHARGE);
  await expect(call(`GET ${order}/charges/${charge.id}`), records.CHARGE);
  await expect(call(`DELETE ${instruments}/${id}`), 'record');
  await expect(call(`DELETE /checkout/v1/payments/tokens/${card.id}`), 'record');
});

test('back-in-stock subscriptions', async () => {
  const { call } = await shop.guest();
  const specification = { productId: product.id, countryId: 216, size: size.sizeId, scale: size.scale };
  const channels = [
    { platform: 'email', address: 'a@b.example', source: 'BackInStockProductPage', active: true },
  ];
  const topics = [{ type: 'BackInStock', specification, channels }];
  await expect(call('PUT /marketing/v1/subscriptions', { customerId: 1, topics }), 'record');
});

test('addresses, order history and invoices', async () => {
  const { call, profile, token } = await shop.member();
  for (const path of [`/account/v1/users/${profile.id}/addresses`, '/legacy/v1/addressbook']) {
    const saved = await expect(call(`POST ${path}`, ADDRESS), records.SAVED_ADDRESS);
    await expect(call(`GET ${path}`), [records.SAVED_ADDRESS]);
    await expect(call(`DELETE ${path}/${saved.id}`), 'record');
  }
  const { items } = await expect(call('GET /legacy/v1/orders'), {
    items: { entries: [{ id: 'text', createdDate: 'text', status: 'text' }] },
  });
  const id = items.entries[0].id;
  await expect(call(`GET /legacy/v1/orders/${id}`), records.ORDER_DETAILS);
  const documents = await expect(call(`GET /account/v1/orders/${id}/documents?types=ComercialInvoice`), [
    'record',
  ]);
  assert.equal(
    documents.some(({ fileId }: { fileId?: string }) => !fileId),
    true,
  );
  const invoice = `/account/v1/orders/${id}/documents/${documents[0].fileId}`;
  const file = await fetch(shop.origin + LOCAL_PATHS.platform + invoice, {
    headers: { authorization: `Bearer ${token}` },
  });
  assert.match(await file.text(), /^%PDF-/);
  assert.equal((await shop.anybody(`GET ${invoice}`)).status, 401);
});

test('loyalty', async () => {
  const { call } = await shop.member();
  await expect(call('GET /mk/loyalty/v1/user?with_history=true'), records.LOYALTY_MEMBER);
  const campaigns = await expect(
    call('GET /mk/loyalty/v1/campaigns?withUserEmail=true&with_status=true'),
    records.CAMPAIGNS,
  );
  for (const campaign of campaigns) {
    assert.equal('status' in campaign, campaign.type !== 'PointsForPurchasesCampaign');
  }
  await expect(call('GET /mk/loyalty/v1/redemption-options'), records.REWARDS);
  await expect(
    call('POST /mk/loyalty/v1/actions', { type: 'CustomAction', action_name: 'newsletterSignup' }),
    'record',
  );
  await expect(call('POST /mk/loyalty/v1/redeem', { redemption_option_id: 1, points_to_redeem: 100 }), {
    reward_text: 'text',
  });
  await expect(call('POST /mk/loyalty/v1/birthday', { day: 5, month: 3, year: 1990 }), 'record');
  await expect(call('GET /mk/loyalty/v1/user?with_history=true'), {
    birth_day: 'number',
    birthday_month: 'number',
  });
  const formData = { feedback: '', rating: 4, email: 'a@b.example', origin: 'app' };
  await expect(call('POST /communication/v1/forms/feedback-loyalty/data', { formData }), 'record');
});

test('outside services', async () => {
  const { call } = shop;
  await expect(call(`GET ${LOCAL_PATHS.ipEcho}`), 'text');
  await expect(call(`GET ${LOCAL_PATHS.featureFlags}`), { featureFlags: 'record', stringFlags: 'record' });
  const personalisation = `${LOCAL_PATHS.personalisation}/v2`;
  const cookies: Shape = [{ name: 'text', value: 'text' }];
  const chosen = await expect(
    call(`POST ${personalisation}/serve/user/choose`, {
      selector: { names: ['Checkout Popup', 'PDP Recs'] },
    }),
    { cookies, choices: [{ decisionId: 'text', variations: [{ payload: { data: { custom: 'record' } } }] }] },
  );
  assertShape(chosen.choices[1].variations[0].payload.data.slots, [{ sku: 'text', slotId: 'text' }]);
  await expect(call(`POST ${personalisation}/collect/user/event`, { events: [] }), { cookies });
  await expect(call(`POST ${personalisation}/collect/user/engagement`, { engagements: [] }), { cookies });
  await expect(call(`POST ${LOCAL_PATHS.marketing}/api/track/mobile/v1`, { event: 'identify' }), 'record');
  await expect(call(`POST ${LOCAL_PATHS.tracking}/events`, { event: 'x' }), 'record');

  const suggest = async (input: string) =>
    (
      await expect(call(`POST ${LOCAL_PATHS.places}/v1/places:autocomplete`, { input }), {
        suggestions: [{ placePrediction: { placeId: 'text', text: { text: 'text' } } }],
      })
    ).suggestions;
  const readParts = async ({ placePrediction }: { placePrediction: { placeId: string } }) => {
    const { addressComponents } = await expect(
      call(`GET ${LOCAL_PATHS.places}/v1/places/${placePrediction.placeId}`),
      {
        addressComponents: [{ longText: 'text', shortText: 'text', types: ['text'] }],
      },
    );
    return addressComponents.map((part: { shortText: string }) => part.shortText).join();
  };
  const places = await suggest('350 fifth');
  assert.equal(places.length, 5);
  assert.equal(await readParts(places[0]), '350,Fifth,New York,NY,US,10018');
  const [, incomplete, abroad] = await suggest('1 test street');
  assert.equal(await readParts(incomplete), '1,Test Street,Chicago,IL,US');
  assert.match(await readParts(abroad), /GB/);

  await call(`PATCH ${LOCAL_PATHS.push}/phone`, {
    tags: { cartItemName: 'Court', gone: 'x' },
    externalUserId: '7',
  });
  const device = await call(`PATCH ${LOCAL_PATHS.push}/phone`, { tags: { gone: null } });
  assert.deepEqual(device.body, { externalUserId: '7', tags: { cartItemName: 'Court' } });

  const link = await expect(call(`POST ${LOCAL_PATHS.deepLinks}`, { params: { simpleskuId: '1001' } }), {
    url: 'text',
  });
  const opened = await call(`GET ${link.url.replace(shop.origin, '')}`);
  assert.equal(opened.body.params.simpleskuId, '1001');
});

test('web pages', async () => {
  const pages =
    'contact-us about-us authenticity legal/delivery-and-returns legal/terms-and-conditions ' +
    'legal/privacy-and-cookies-policy legal/accessibility track-your-order share sell legal/faqs';
  const paths = pages.split(' ').flatMap(page => [`en-us/${page}`, `zh-cn/${page}`]);
  for (const path of [...paths, 'data-privacy?id=1', 'payment-webview-cancel']) {
    const { status, body, headers } = await shop.call(`GET ${LOCAL_PATHS.shopWeb}/${path}`);
    assert.equal(status, 200, path);
    assert.match(body, /^<!doctype html>/);
    assert.equal(headers.has('x-frame-options'), false);
  }
  assert.equal((await shop.call(`GET ${LOCAL_PATHS.cardPage}?paymentIntentId=1`)).status, 200);
  const shared = `${LOCAL_PATHS.shopWeb}/shopping/court-white-1001`;
  const { headers } = await shop.call(`GET ${shared}`);
  assert.equal(headers.get('location'), `/?link=${encodeURIComponent(shop.origin + shared)}`);
});
