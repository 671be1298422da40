import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';

import type { Call, Shop } from '../../testing/shop.ts';
import { openShop } from '../../testing/shop.ts';

let shop: Shop;
let call: Call;
before(async () => {
  shop = await openShop();
  ({ call } = await shop.guest());
});
after(() => shop.close());

interface Entry {
  id: number;
  price: number;
  gender: number;
  brand: { id: number };
  categories: { id: number }[];
}

interface FacetValue {
  value: number;
  parentId: number;
  count: number;
  groupsOn: number;
  description: string;
}

const get = async (path: string, headers?: Record<string, string>) => {
  const { status, body } = await call(`GET ${path}`, undefined, headers);
  assert.equal(status, 200, `${path}: ${JSON.stringify(body)}`);
  return body;
};

/** Turns the pages as an app does, until the last one says so. */
const allEntries = async (path: string): Promise<Entry[]> => {
  const entries: Entry[] = [];
  for (let pageIndex = 1; ; pageIndex += 1) {
    const { products } = await get(`${path}${path.includes('?') ? '&' : '?'}pageIndex=${pageIndex}`);
    entries.push(...products.entries);
    assert.equal(products.number, pageIndex);
    if (pageIndex >= products.totalPages) {
      assert.equal(entries.length, products.totalItems);
      return entries;
    }
  }
};

const values = (
  page: { facetGroups: { key: string; values: FacetValue[][] }[] },
  key: string,
): FacetValue[] => page.facetGroups.filter(group => group.key === key).flatMap(group => group.values.flat());

test('the pages of a list hold every product once', async () => {
  for (const path of [
    '/commerce/v1/listing?categories=139499',
    '/commerce/v1/sets/200101',
    '/commerce/v1/listing',
  ]) {
    const ids = (await allEntries(path)).map(({ id }) => id);
    assert.ok(ids.length > 40, path);
    assert.equal(new Set(ids).size, ids.length, path);
  }
});

test('a page beyond the last is empty', async () => {
  const { products } = await get('/commerce/v1/listing?categories=139499&pageIndex=900');
  assert.deepEqual(products.entries, []);
});

test('every value of every filter narrows to as many products as it says', async () => {
  const page = await get('/commerce/v1/listing');
  for (const [key, parameter] of [
    ['brands', 'brands'],
    ['colors', 'colors'],
    ['sizes', 'sizes'],
    ['categories', 'categories'],
  ] as const) {
    const offered = values(page, key);
    assert.ok(offered.length > 5, key);
    for (const { value, count } of offered) {
      const { products } = await get(`/commerce/v1/listing?${parameter}=${value}&pageSize=1`);
      assert.equal(products.totalItems, count, `${parameter}=${value}`);
    }
  }
});

test('values of one filter are alternatives, different filters all hold', async () => {
  const total = async (query: string): Promise<number> =>
    (await get(`/commerce/v1/listing?${query}`)).products.totalItems;
  const [black, blue] = [await total('colors=1'), await total('colors=7')];
  assert.equal(await total('colors=1%7C7'), black + blue);
  const both = await allEntries('/commerce/v1/listing?colors=1%7C7&brands=6687111&categories=139500');
  assert.ok(both.length > 0 && both.length < black);
  for (const { brand, categories } of both) {
    assert.equal(brand.id, 6687111);
    assert.ok(categories.some(({ id }) => id === 139500));
  }
});

test('a price range holds in the money of the region', async () => {
  const headers = { 'ov-country': 'CN', 'ov-currency': 'CNY' };
  const { products } = await get('/commerce/v1/listing?price=700-1400&pageSize=100', headers);
  assert.ok(products.totalItems > 20);
  for (const { price, currencyIsoCode, formattedPrice } of products.entries) {
    assert.ok(price >= 700 && price <= 1400);
    assert.equal(currencyIsoCode, 'CNY');
    assert.match(formattedPrice, /^¥/);
  }
});

test('a size is asked for together with the gender whose scale it was read in', async () => {
  const genders = new Set(
    (await allEntries('/commerce/v1/listing?sizes=29&gender=0')).map(({ gender }) => gender),
  );
  assert.ok(genders.has(0) && !genders.has(1));
  const children = await get('/commerce/v1/listing?categories=150400&sizes=5&gender=1');
  assert.ok(children.products.totalItems > 0, 'children’s sizes are offered in the men’s scale too');
});

test('a size finds shoes of the same length by every maker, and no clothes', async () => {
  const labels = new Set<string>();
  for (const { id } of await allEntries('/commerce/v1/listing?sizes=33')) {
    const { sizes } = await get(`/commerce/v1/products/${id}`);
    const { sizeDescription, scaleAbbreviation } = sizes.find(
      ({ sizeId }: { sizeId: string }) => sizeId === '33',
    );
    labels.add(`${sizeDescription} ${scaleAbbreviation}`);
  }
  assert.deepEqual([...labels].sort(), ['10.5 US', '42.5 EU', '8.5 UK', '9 US']);
});

test('every size that the filter offers men or women leads to something, first those of the list’s maker', async () => {
  const list = '/commerce/v1/listing?categories=139522';
  const sizes = values(await get(list), 'sizesbycategory');
  const [{ scales }] = await get('/commerce/v1/sizescalemappings?category=139522&sizescale=281');
  assert.equal(sizes[0]?.groupsOn, 139522);
  for (const gender of [0, 1]) {
    const scale = scales.find((one: { gender: number }) => one.gender === gender);
    const positions = scale.sizes.map(({ position }: { position: number }) => position);
    const offered = sizes.filter(({ value, groupsOn }) => groupsOn === 139522 && positions.includes(value));
    assert.ok(offered.length > 10);
    for (const { value } of offered) {
      const { products } = await get(`${list}&sizes=${value}&gender=${gender}`);
      assert.ok(products.totalItems > 0, `${value} of ${gender}`);
    }
  }
});

test('the category that a size brings along does not widen a chosen one', async () => {
  const found = await allEntries('/commerce/v1/sets/199909?sizes=29&categories=139499%7C139500');
  assert.ok(found.length > 0);
  for (const { categories } of found) assert.ok(categories.some(({ id }) => id === 139500));
});

test('every order sorts the whole list', async () => {
  const prices = async (direction: string): Promise<number[]> =>
    (await allEntries(`/commerce/v1/listing?categories=139522&sort=price&sortdirection=${direction}`)).map(
      ({ price }) => price,
    );
  const rising = await prices('asc');
  assert.deepEqual(
    rising,
    rising.toSorted((a, b) => a - b),
  );
  assert.deepEqual(await prices('desc'), rising.toReversed());

  const newest = await allEntries('/commerce/v1/listing?categories=139522&sort=newitems');
  const popular = await allEntries('/commerce/v1/listing?categories=139522');
  const arrivals = new Set((await allEntries('/commerce/v1/sets/199909')).map(({ id }) => id));
  const isArrival = newest.map(({ id }) => arrivals.has(id));
  assert.equal(isArrival.lastIndexOf(true), isArrival.filter(Boolean).length - 1, 'new arrivals come first');
  assert.notDeepEqual(newest, popular);
});

test('a path of slugs names a gender, a brand and a category', async () => {
  const women = await allEntries('/commerce/v1/listing/women/jordan/jordan-shoes-air-jordan-1');
  assert.ok(women.length > 0);
  for (const { gender, brand, categories } of women) {
    assert.ok(gender === 0 || gender === 2);
    assert.equal(brand.id, 6687111);
    assert.ok(categories.some(({ id }) => id === 139500));
  }
  assert.equal((await call('GET /commerce/v1/listing/no-such-thing')).status, 404);
});

test('a list names the category that it was opened with', async () => {
  const { filterSegments } = await get('/commerce/v1/listing?categories=139500');
  assert.deepEqual(filterSegments, [
    { type: 6, value: 139500, parentId: 139499, description: 'Air Jordan 1' },
  ]);
});

test('the categories of a list form a tree of three levels', async () => {
  const page = await get('/commerce/v1/listing?categories=139522');
  const levels = page.facetGroups.filter(({ key }: { key: string }) => key === 'categories');
  assert.deepEqual(
    levels.map(({ deep }: { deep: number }) => deep),
    [1, 2, 3],
  );
  const ids = values(page, 'categories').map(({ value }) => value);
  for (const { parentId } of values(page, 'categories')) assert.ok(parentId === 0 || ids.includes(parentId));
});

test('the filter of a department offers what it holds, so that a chosen category stays within it', async () => {
  const offered = values(await get('/commerce/v1/listing?categories=150300'), 'categories');
  assert.ok(offered.length > 8);
  for (const { value, description } of offered) {
    const page = await get(`/commerce/v1/listing?categories=${value}&pageSize=100`);
    assert.ok(
      page.products.entries.every(({ gender }: Entry) => gender === 0 || gender === 2),
      description,
    );
  }
});

test('the new arrivals have the products, brands, colours and categories that samples rely on', async () => {
  const page = await get('/commerce/v1/sets/199909');
  assert.deepEqual([page.id, page.name, page.searchTerm], [199909, 'New Arrivals Preview', null]);
  const { entries, ...paging } = page.products;
  assert.deepEqual(paging, { number: 1, totalItems: 34, totalPages: 4 });
  assert.deepEqual(
    entries
      .slice(0, 5)
      .map((entry: { id: number; quantity: number; prices: { price: number }[] }) => [
        entry.id,
        ...entry.prices.map(({ price }) => price),
        entry.quantity,
      ]),
    [
      [15750359, 230, 619, 7],
      [15697696, 209, 465, 322],
      [15725220, 399, 1270, 4],
      [16752405, 75, 80, 203],
      [16754000, 90, 95, 21],
    ],
  );
  const counts = (key: string) =>
    Object.fromEntries(values(page, key).map(({ value, count }) => [value, count]));
  assert.deepEqual(counts('brands'), {
    4968477: 8,
    16712917: 2,
    6687111: 13,
    16712898: 3,
    1664: 4,
    12264703: 1,
    9231507: 3,
  });
  assert.deepEqual(counts('colors'), { 1: 9, 2: 7, 3: 5, 4: 4, 6: 1, 7: 4, 8: 2, 10: 2 });
  assert.deepEqual(counts('categories'), {
    139557: 10,
    139499: 17,
    139522: 5,
    139618: 3,
    139515: 10,
    139516: 10,
    139510: 1,
    139511: 1,
    139513: 1,
    139500: 6,
    139502: 2,
    139503: 2,
    139504: 2,
    139505: 2,
    139621: 2,
    139620: 1,
    139523: 2,
    139551: 3,
    141443: 3,
    139564: 10,
    139532: 1,
    139529: 1,
    139520: 5,
    139554: 3,
    139517: 3,
    141444: 4,
    139519: 1,
    144575: 1,
  });
  const price = values(page, 'price')[0] as FacetValue & { valueUpperBound: number };
  assert.deepEqual([price.value, price.valueUpperBound], [75, 4100]);
});

test('hostile questions are refused or find nothing', async () => {
  const refused = ['pageIndex=-1', 'pageIndex=abc', 'pageSize=0', 'pageIndex=1e99'];
  for (const query of refused)
    assert.equal((await call(`GET /commerce/v1/listing?${query}`)).status, 400, query);
  const empty = [
    'categories=__proto__',
    'colors=%00',
    'price=a-b',
    'sizes=%27%20OR%201%3D1',
    'gender=9',
    `brands=${'9'.repeat(2000)}`,
  ];
  for (const query of empty)
    assert.equal((await get(`/commerce/v1/listing?${query}`)).products.totalItems, 0, query);
  const page = await get('/commerce/v1/listing?pageSize=100000');
  assert.ok(page.products.entries.length <= 100);
  for (const path of ['sets/__proto__', 'sets/1', 'listing/constructor', 'listing/..%2F..%2Fetc']) {
    assert.equal((await call(`GET /commerce/v1/${path}`)).status, 404, path);
  }
});
