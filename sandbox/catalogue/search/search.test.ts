/*
 * Checks the search from the outside, through the HTTP interface of one shop that is opened before
 * the tests and shared by them as a guest. Most tests follow the path of an app: they ask for the
 * intent of a text, turn its resources into a listing address and look at the products that come
 * back. Others stop at the intent, or ask for suggestions and corrections.
 */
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

/**
 * The position is the typeFilter of a resource, so the order must agree with KIND in
 * vocabulary.ts: price is 7, colors 8 and query 10. The names also serve as query parameters of
 * the listing.
 */
const NAMES = [
  'productid',
  'brands',
  'categories',
  'gender',
  'materials',
  'attributes',
  'sizes',
  'price',
  'colors',
  'pricetype',
  'query',
];

interface Resource {
  typeFilter: number;
  values: { value: string; slug: string }[];
}

const intent = async (searchTerms: string): Promise<{ typeRequest: number; resources: Resource[] }> =>
  (await call(`GET /commerce/v1/search/intent?${new URLSearchParams({ searchTerms })}`)).body;

/** What was meant, by name. */
const meaning = async (searchTerms: string): Promise<Record<string, string>> =>
  Object.fromEntries(
    (await intent(searchTerms)).resources.map(({ typeFilter, values }) => [
      NAMES[typeFilter],
      values[0]?.value,
    ]),
  );

/** Searches as an app does: slugs of gender, brand and category go into the path, the rest into the query. */
const search = async (
  searchTerms: string,
): Promise<{ id: number; shortDescription: string; brand: { name: string } }[]> => {
  const { resources } = await intent(searchTerms);
  const slugs: string[] = [];
  const query = new URLSearchParams({ pageSize: '100' });
  // The path wants gender, brand and category in this order, whatever the order of the resources.
  for (const kind of [3, 1, 2])
    slugs.push(
      ...resources.filter(({ typeFilter }) => typeFilter === kind).map(({ values }) => values[0]?.slug ?? ''),
    );
  for (const { typeFilter, values } of resources)
    if (![1, 2, 3].includes(typeFilter))
      query.set(NAMES[typeFilter] ?? '', values.map(({ value }) => value).join('|'));
  const { status, body } = await call(`GET ${['/commerce/v1/listing', ...slugs].join('/')}?${query}`);
  // Checked here, so that a listing that fails is not mistaken for a search without results.
  assert.equal(status, 200);
  return body.products.entries;
};

// The phrase with the most words wins: "off white" is a brand before "white" can become a colour,
// and "1 black jordan" is the Jordan 1 before plain Jordan. Prices and sizes are taken out first,
// and what no phrase explains stays as the query.
test('an intent names what the words mean, in any case and order', async () => {
  for (const [terms, expected] of [
    ['Nike', { categories: '139522' }],
    ['varnholt', { brands: '18000101' }],
    ['JORDAN 1', { categories: '139500' }],
    ['1 black jordan', { categories: '139500', colors: '1' }],
    ['womens yeezy', { categories: '139515', gender: '0' }],
    ['off white', { brands: '12264703' }],
    ['red sneakers under 100', { query: 'sneakers', colors: '8', price: '0-100' }],
    ['White sneakers size 9.5', { query: 'sneakers', colors: '2' }],
    ['黑色 Jordan', { categories: '139499', colors: '1' }],
  ] as const) {
    assert.deepEqual(await meaning(terms), expected, terms);
  }
});

test('a whole name means the product', async () => {
  // With the nickname in quotes, with the nickname in front, and by number. Only names of more
  // than three different words are recognised as a whole.
  for (const terms of [
    'Air Jordan 1 Retro High CO.JP "Metallic Silver"',
    'metallic silver air jordan 1 retro high co.jp',
    '15697696',
  ]) {
    const { typeRequest, resources } = await intent(terms);
    assert.equal(typeRequest, 1, terms);
    assert.equal(resources[0]?.values[0]?.value, '15697696');
  }
});

// "hodie" relies on the one change that a word of five letters is allowed. In "black and white"
// one word becomes the colour, and the other stays as text because each kind is used once.
test('common searches find something', async () => {
  for (const terms of [
    'shoes',
    'Yeezy',
    'Off White',
    'Jordan 1',
    'Jordan 11',
    'Presto Mid',
    'Nike',
    'Jordan',
    'Adidas',
    'hodie',
    'green t-shirt',
    'kids shoes',
    'shoes for kids',
    'pants and shorts',
    'black and white',
    '球鞋',
    '靴子',
    '小白鞋',
    '耐克',
    '白色的球鞋',
    'nike跑鞋',
    '黑色卫衣',
  ]) {
    assert.ok((await search(terms)).length > 0, terms);
  }
});

test('what is named after a word comes first, and a known word is no slip of the pen', async () => {
  for (const [terms, name] of [
    ['backpack', /Backpack/],
    ['red cap', /Cap/],
    ['hoodie', /Hoodie/],
  ] as const) {
    assert.match((await search(terms))[0]?.shortDescription ?? '', name, terms);
  }
  // "t-shirt" among the words for tees is split into "t" and "shirt", which makes "shirt" a known
  // word. Otherwise the one letter between "shirt" and "shift" would be forgiven.
  const shifts = (await search('shirt')).filter(({ shortDescription }) => /Boot/.test(shortDescription));
  assert.deepEqual(shifts, []);
});

test('Chinese words without blanks mean what they mean one by one', async () => {
  // The known words are cut out of the text: red, Jordan and 1. The last example contains none, so
  // it counts as one word, which no product has.
  assert.deepEqual(await meaning('红色乔丹1'), { categories: '139500', colors: '8' });
  assert.deepEqual(await meaning('女士跑鞋'), { gender: '0', query: '跑鞋' });
  assert.deepEqual(await search('蓝牙耳机'), []);
});

test('"sale" finds what is reduced', async () => {
  const reduced = (await call('GET /commerce/v1/sets/sale?pageSize=100')).body.products.entries;
  // Sorts the ids as text, which will do, since both lists are sorted alike and only have to be
  // equal.
  const ids = (entries: { id: number }[]) => entries.map(({ id }) => id).sort();
  for (const terms of ['sale', 'on sale']) assert.deepEqual(ids(await search(terms)), ids(reduced), terms);
});

test('a kind of clothes means that of every maker', async () => {
  const makers = new Set((await search('t-shirts')).map(({ brand }) => brand.name));
  assert.ok(makers.size > 3, [...makers].join());
});

test('the beginning of a product’s name finds others like it', async () => {
  const { body } = await call('GET /commerce/v1/listing?pageSize=100');
  for (const { id, shortDescription } of body.products.entries) {
    const keyword = shortDescription.split(' ').slice(0, 3).join(' ');
    const others = (await search(keyword)).filter(product => product.id !== id);
    // A search is loosened until it has four results, if it can be: the product itself and three
    // others.
    assert.ok(others.length >= 3, `"${keyword}" finds ${others.length}`);
  }
});

test('suggestions complete what was typed', async () => {
  const suggest = async (query: string): Promise<string[]> =>
    (await call(`GET /commerce/v1/search/suggestions?${new URLSearchParams({ query })}`)).body.map(
      ({ suggestion }: { suggestion: string }) => suggestion,
    );
  assert.ok((await suggest('jor')).includes('Air Jordan 1'));
  // Blanks, case and the order of the words make no difference, and a part such as "atr" only has
  // to begin a word.
  assert.ok((await suggest('  HIGH atr')).includes('Atrium Court High'));
  assert.ok((await suggest('jordans')).includes('Air Jordan 1'));
  // The model's name lacks its maker, whose words are added for matching only.
  assert.ok((await suggest('nike dunk')).includes('Dunk Low'));
  assert.deepEqual(await suggest('zzzzz'), []);
  assert.deepEqual(await suggest(''), []);
  // No suggestion has a word that begins with "yezy", and only then are corrections offered. Four
  // letters are the fewest that allow a change.
  const { body } = await call('GET /commerce/v1/search/didyoumean?searchTerms=yezy');
  assert.match(body[0].suggestion, /Yeezy/);
});

test('hostile searches are harmless', async () => {
  for (const terms of [
    '',
    '   ',
    '"""',
    '%00',
    '.*+?^${}()|[]\\',
    'a'.repeat(5000),
    'jordan '.repeat(900),
    '<script>',
    '__proto__ constructor',
  ]) {
    // Covers the intent asked for below and the whole search, which asks for it once more.
    const started = performance.now();
    assert.equal((await intent(terms)).typeRequest, 0, terms.slice(0, 20));
    await search(terms);
    assert.ok(performance.now() - started < 1000, `"${terms.slice(0, 20)}" takes too long`);
  }
});
