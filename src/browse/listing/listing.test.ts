import { GENDER } from '@/catalog/model/enumerations';
import type { ListingEntry } from '@/catalog/model/types';
import { getNextPage } from '@/catalog/requests/listings';
import { openApp } from '@/testing/openApp';

import type { FacetValue } from '../filters/types';
import { DEFAULT_SELECTION, SORTING_OPTIONS } from '../sort/options';
import { makePage } from '../testing/listing';
import { getCategoryNames, getFilterParams, queryProductListings } from './queryProductListings';
import { getSavedSearchKey } from './savedSearchKey';
import type { ListingQueryKey } from './types';

const row = (
  key: string,
  value: number,
  more: Partial<FacetValue> = {},
  modifiedValue?: string,
): FacetValue => ({
  value,
  meta: { isSelected: true, parentKeyVal: { key, value: key }, modifiedValue: modifiedValue ?? value },
  ...more,
});

const [, newest, , priceHighToLow] = SORTING_OPTIONS;
const NIKE = { slugsUrl: 'men/nike', queryParams: { query: 'high top', colors: '3' } };

type Choice = Partial<ListingQueryKey[1]>;

async function request(choice: Choice, pageParam?: number) {
  const path = choice.searchFetchParams ? '/men/nike' : choice.slug ? '/boots' : '';
  const { getRequests } = openApp({ [`GET /commerce/v1/listing${path}`]: { body: makePage() } });
  await queryProductListings({
    queryKey: ['productListings', { filters: [], sort: DEFAULT_SELECTION, ...choice }],
    pageParam,
  });
  return getRequests()[0]!.query;
}

test.each<[string, Choice, number | undefined, object]>([
  ['the first page in the usual order', { catId: 139499 }, undefined, { categories: 139499, pageIndex: 1 }],
  [
    'colours and an order on the second page',
    { catId: 139499, sort: priceHighToLow, filters: [row('colors', 1), row('colors', 7), row('colors', 1)] },
    2,
    { categories: 139499, pageIndex: 2, sort: 'price', sortdirection: 'desc', colors: '1|7' },
  ],
  [
    'a chosen category in place of its own, sizes with their gender',
    { catId: 139499, gender: GENDER.WOMEN, filters: [row('sizes', 21), row('categories', 2)] },
    undefined,
    { categories: '2', pageIndex: 1, gender: 0, sizes: '21' },
  ],
  [
    'a slug without categories',
    { slug: 'boots', filters: [row('categories', 2)] },
    undefined,
    { pageIndex: 1 },
  ],
  ['an empty slug as none', { slug: '', catId: 5 }, undefined, { categories: 5, pageIndex: 1 }],
  [
    'a search, where filters win',
    { searchFetchParams: NIKE, sort: newest, filters: [row('price', 40, {}, '0-250'), row('colors', 1)] },
    undefined,
    { pageIndex: 1, query: 'high top', sort: 'newitems', price: '0-250', colors: '1' },
  ],
])('a list asks for %s', async (_, choice, pageParam, expected) => {
  const written = Object.entries({ ...expected, pageSize: 20 }).map(([name, value]) => [name, String(value)]);
  expect(await request(choice, pageParam)).toEqual(Object.fromEntries(written));
});

test('a product set also hears in which categories sizes were chosen', () => {
  const sizes = [row('sizes', 17, { groupsOn: 139499 }), row('sizes', 23, { groupsOn: 139499 })];
  expect(getFilterParams(sizes, true)).toEqual({ sizes: '17|23', categories: '139499' });
});

test('pages follow each other to the last; later ones come without the filters', async () => {
  openApp({ 'GET /commerce/v1/listing': { body: makePage() } });
  const queryKey: ListingQueryKey = ['productListings', { filters: [], sort: DEFAULT_SELECTION }];
  expect((await queryProductListings({ queryKey, pageParam: 2 })).facetGroups).toBeUndefined();

  expect(getNextPage(makePage({ number: 1, totalPages: 3 }))).toBe(2);
  expect(getNextPage(makePage({ number: 3, totalPages: 3 }))).toBeUndefined();
  expect(getNextPage(makePage({ number: 1, totalPages: 0 }))).toBeUndefined();
});

test.each([
  ['that the platform marks as an error', { status: 'Error' }],
  ['that is a web page', '<html>'],
])('an answer %s is a failure, not an empty list', async (_, body) => {
  openApp({ 'GET /commerce/v1/listing': { status: 201, body } });
  const queryKey: ListingQueryKey = ['productListings', { filters: [], sort: DEFAULT_SELECTION }];
  await expect(queryProductListings({ queryKey })).rejects.toThrow();
});

test('an answer without products is an empty page, at which the list ends', async () => {
  openApp({ 'GET /commerce/v1/listing': { body: { searchTerm: 'Jordan' } } });
  const queryKey: ListingQueryKey = ['productListings', { filters: [], sort: DEFAULT_SELECTION }];
  const page = await queryProductListings({ queryKey });
  expect(page.products).toMatchObject({ entries: [], totalItems: 0 });
  expect(getNextPage(page)).toBeUndefined();
});

test('of a page with broken products the others are shown, also one that names no merchant', async () => {
  const page = makePage();
  page.products.entries[0]!.merchantId = null as never;
  const broken = { shortDescription: 'No number' } as ListingEntry;
  page.products.entries.splice(1, 0, broken, null as never);
  openApp({ 'GET /commerce/v1/listing': { body: page } });
  const queryKey: ListingQueryKey = ['productListings', { filters: [], sort: DEFAULT_SELECTION }];
  const { products } = await queryProductListings({ queryKey });
  expect(products.entries.map(({ id }) => id)).toEqual([1, 2, 3]);
});

test('a list is named by the top categories whose sizes it offers', () => {
  const byId = { 139499: { id: 139499, name: 'Sneakers', gender: 1, uuid: '' } };
  expect(getCategoryNames(makePage(), { byId, result: [] })).toEqual(['Sneakers', '', '']);
});

describe('the key of a saved search', () => {
  const jordan = { queryKeyType: 'searchListings', searchName: 'Jordan 1' } as const;
  const size = row('sizes', 21, { description: '10' });
  const getKey = (more: object) =>
    getSavedSearchKey({ ...jordan, selectedFilters: [], selectedSort: DEFAULT_SELECTION, ...more });

  test.each([
    ['a term', {}, 'searchlistings-jordan 1-popularity'],
    [
      'a gender without filters says nothing',
      { activeGenderSizeScale: 1 },
      'searchlistings-jordan 1-popularity',
    ],
    [
      'a size with its gender',
      { selectedSort: newest, selectedFilters: [size], activeGenderSizeScale: 1 },
      'searchlistings-jordan 1-newest-10-21-sizes-1',
    ],
    [
      'women’s sizes too, whose number is 0',
      { selectedFilters: [size], activeGenderSizeScale: 0 },
      'searchlistings-jordan 1-popularity-10-21-sizes-0',
    ],
    [
      'a slug',
      { queryKeyType: 'productListings', searchName: undefined, slug: 'Boots' },
      'productlistings-boots-popularity',
    ],
  ])('%s', (_, more, key) => expect(getKey(more)).toBe(key));

  test('two price ranges are two searches', () => {
    const upTo = (price: number) => getKey({ selectedFilters: [row('price', 40, {}, `0-${price}`)] });
    expect(upTo(250)).not.toBe(upTo(500));
  });
});
