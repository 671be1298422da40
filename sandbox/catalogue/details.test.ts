/*
 * Checks product pages, size guides, size scales, categories, regional prices and stock alerts by
 * sending requests to a running shop. One shop and one guest serve all the tests, opened before
 * the first and closed after the last. Most tests read through get, which insists on status 200,
 * while those that expect a refusal use call directly and look at the status. Several tests follow
 * a value from one endpoint to another to prove that the two agree.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';

import { assertShape, type Shape } from '../testing/shape.ts';
import type { Call, Shop } from '../testing/shop.ts';
import { openShop } from '../testing/shop.ts';

let shop: Shop;
let call: Call;
// The tests read shop and call when they run, not when they are declared, so it is enough that
// both are assigned here.
before(async () => {
  shop = await openShop();
  ({ call } = await shop.guest());
});
after(() => shop.close());

/**
 * The path and the body go into the message because many tests call this in a loop, where a bare
 * status would not tell which request failed.
 */
const get = async (path: string, headers?: Record<string, string>) => {
  const { status, body } = await call(`GET ${path}`, undefined, headers);
  assert.equal(status, 200, `${path}: ${JSON.stringify(body)}`);
  return body;
};

const OFFER = {
  merchantId: 'number',
  quantity: 'number',
  formattedPrice: 'text',
  formattedPriceWithoutDiscount: 'text',
  priceInclTaxes: 'number',
  priceInclTaxesWithoutDiscount: 'number',
} satisfies Shape;

/**
 * Describes the fields a details response must have. The values are checked separately, where a
 * test cares about them.
 */
const DETAILS: Shape = {
  result: {
    id: 'number',
    shortDescription: 'text',
    description: 'text',
    sku: 'text',
    brand: { id: 'number', name: 'text' },
    gender: 'number',
    categories: [{ id: 'number', parentId: 'number', gender: 'number' }],
    labels: 'list',
    colors: [{ tags: ['text'], color: { name: 'text' } }],
    variants: [
      {
        id: 'text',
        merchantId: 'number',
        size: 'text',
        scale: 'text',
        attributes: [{ type: 'number', description: 'text', value: 'text' }],
      },
    ],
    preferedMerchant: { merchantId: 'number' },
  },
  sizes: [
    { sizeId: 'text', scale: 'text', scaleAbbreviation: 'text', sizeDescription: 'text', variants: [OFFER] },
  ],
  price: {
    priceExclTaxes: 'number',
    priceInclTaxes: 'number',
    discountExclTaxes: 'number',
    discountRate: 'number',
    formattedPrice: 'text',
    formattedPriceWithoutDiscount: 'text',
    formattedPriceWithoutCurrency: 'text',
  },
  imageGroups: [{ order: 'number', images: [{ size: 'text', url: 'text' }] }],
  slug: 'text',
};

test('the products that samples name have details, and all but socks and caps a size guide', async () => {
  for (const id of [15005254, 15401351, 12135627, 14490449, 16594954, 18491283, 15750359]) {
    const details = await get(`/commerce/v1/products/${id}`);
    assertShape(details, DETAILS, String(id));
    // The shape accepts any number as id, so this makes sure that the answer is about the product
    // that was asked for.
    assert.equal(details.result.id, id);
    const [guide] = await get(`/commerce/v1/products/${id}/sizeguides`);
    assertShape(guide, {
      brand: { name: 'text' },
      maps: [
        { description: 'text', abbreviation: 'text', maps: [{ position: 'number', description: 'text' }] },
      ],
    });
  }
});

test('unknown products are not found', async () => {
  // The last two would turn into a real id if the sign or the fraction were ignored, and __proto__
  // would be found by a careless lookup in a plain object. Both routes must refuse them all.
  for (const id of ['1', 'abc', '__proto__', '-15401351', '15401351.5']) {
    assert.equal((await call(`GET /commerce/v1/products/${id}`)).status, 404, id);
    assert.equal((await call(`GET /commerce/v1/products/${id}/sizeguides`)).status, 404, id);
  }
});

test('one number ties the sizes of a product to its scale and to the size filter', async () => {
  const { result, sizes } = await get('/commerce/v1/products/18491283');
  const scale = result.variants[0].attributes.find(
    ({ description }: { description: string }) => description === 'Scale',
  );
  const [mapping] = await get(`/commerce/v1/sizescalemappings?brand=1664&gender=1&sizescale=${scale.value}`);
  // Positions come as numbers here but as text in sizeId, so the keys are converted; otherwise no
  // lookup would match.
  const codes = new Map(
    mapping.scales[0].sizes.map(({ position, code }: { position: number; code: string }) => [
      String(position),
      code,
    ]),
  );
  // A size missing from the mapping gives undefined and fails as well, so this also proves that
  // every size of the product is covered.
  for (const { sizeId, sizeDescription } of sizes) assert.equal(codes.get(sizeId), sizeDescription);
});

test('the asked gender comes first in a size scale', async () => {
  const [women] = await get('/commerce/v1/sizescalemappings?brand=1664&gender=0&sizescale=16320');
  assert.equal(women.scales[0].gender, 0);
  const category = await get('/commerce/v1/sizescalemappings?category=139515&sizescale=281');
  // Sets compare without order: no gender was asked for, so it matters only that all four are
  // there.
  assert.deepEqual(
    new Set(category[0].scales.map(({ gender }: { gender: number }) => gender)),
    new Set([0, 1, 2, 3]),
  );
  // Having no mapping is a valid answer: get still demands status 200, and the list is simply
  // empty.
  assert.deepEqual(await get('/commerce/v1/sizescalemappings?category=139618&sizescale=281'), []);
  assert.deepEqual(await get('/commerce/v1/sizescalemappings?sizescale=nonsense'), []);
});

test('categories form one tree, and the tops that samples name are in it', async () => {
  const categories: { id: number; parentId: number | null }[] = await get('/commerce/v1/categories');
  const ids = new Set(categories.map(({ id }) => id));
  // A repeated id would make the set smaller than the list.
  assert.equal(ids.size, categories.length);
  // A root has null as its parent; any other parent must itself be in the list.
  for (const { parentId } of categories) assert.ok(parentId === null || ids.has(parentId));
  for (const id of [139624, 139497, 139498, 139499, 139500, 139501, 139502, 139503, 139504, 139505])
    assert.ok(ids.has(id), String(id));
  const tops = (await get('/commerce/v1/categories/top')).map(({ id }: { id: number }) => id);
  for (const id of [139499, 139522, 139515, 139557, 139618]) assert.ok(tops.includes(id), String(id));
});

test('every category has products to show', async () => {
  for (const { id, name } of await get('/commerce/v1/categories')) {
    // Only the total is read, so a page of one product is enough.
    const { products } = await get(`/commerce/v1/listing?categories=${id}&pageSize=1`);
    assert.ok(products.totalItems > 0, name);
  }
});

test('texts and prices follow the region', async () => {
  const chinese = await get('/commerce/v1/products/15005254', {
    'accept-language': 'zh-CN',
    'ov-country': 'CN',
  });
  const english = await get('/commerce/v1/products/15005254');
  assert.match(chinese.result.description, /\p{Script=Han}/u);
  // The second request sends no headers and so gets the default region. The check ties the Chinese
  // price to exactly seven times that one: 100 there must be 700 here.
  assert.equal(chinese.price.priceInclTaxes, english.price.priceInclTaxes * 7);

  const headers = { 'accept-language': 'zh-CN' };
  const isFinal = ({ labels }: { labels: { id: number }[] }) => labels.some(({ id }) => id === 3707);
  // Depends on a final-sale product among the first hundred of the set; without one, entry is
  // undefined and the next line throws.
  const entry = (await get('/commerce/v1/sets/sale?pageSize=100', headers)).products.entries.find(isFinal);
  const { result } = await get(`/commerce/v1/products/${entry.id}`, headers);
  // The list entry and the product page must both translate the label. Reading the first label is
  // enough, since the catalogue gives a product one at most.
  for (const { labels } of [entry, result]) assert.equal(labels[0].name, '最终销售');
});

test('back-in-stock alerts take an address and a product that exists', async () => {
  // Both parameters are unknown so that a test can pass in unsuitable values without a type error.
  const topic = (productId: unknown, address: unknown) => ({
    topics: [
      {
        type: 'BackInStock',
        specification: { productId, countryId: 216, size: '29', scale: '4308' },
        channels: [{ platform: 'email', address, active: true }],
      },
    ],
  });
  const subscribe = async (body: unknown): Promise<number> =>
    (await call('PUT /marketing/v1/subscriptions', body)).status;
  assert.equal(await subscribe(topic(15401351, 'ada@field.example')), 200);
  // Product 1 does not exist, as the test of unknown products shows. Apart from it the request
  // equals the accepted one, so the refusal must come from the product.
  assert.equal(await subscribe(topic(1, 'ada@field.example')), 400);
  assert.equal(await subscribe(topic(15401351, 'nobody')), 400);
  assert.equal(await subscribe({ topics: 'all' }), 400);
  // A null inside the list has to be turned down with 400 like other bad input, not end in a
  // server error.
  assert.equal(await subscribe({ topics: [null] }), 400);
});

test('a sale price is the same in a list as what its page reckons from full price and percentage', async () => {
  for (const region of ['US', 'CA', 'GB', 'CN']) {
    const headers = { 'ov-country': region };
    const { products } = await get('/commerce/v1/sets/sale?pageSize=100', headers);
    // Keeps the loop from passing on an empty or nearly empty list.
    assert.ok(products.entries.length > 20);
    for (const { id, price, priceWithoutDiscount, promotionPercentage } of products.entries) {
      // Rounding has to happen after conversion to the region's currency. A full price of 99 at 20
      // percent off is 79, and seven times that is 553, whereas 693 at 20 percent off rounds to
      // 554.
      assert.equal(
        Math.round(priceWithoutDiscount * (1 - promotionPercentage / 100)),
        price,
        `${region} ${id}`,
      );
    }
  }
});
