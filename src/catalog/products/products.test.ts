/*
 * Runs the product operations in an opened app whose server answers are given by request, then
 * looks at the store and at what was asked. The helper knows product 17 and its size mapping;
 * tests replace single answers, before opening or between two fetches, to play out failures and
 * changes. Where age matters, the clock is a fake one. The last tests check which path and query a
 * listing request gets.
 */
import { doFetchBagDetailsSuccess, emptyBagData } from '@/bag/slice';
import { openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import { flushPromises } from '@/testing/promises';

import { fetchListing } from '../requests/listings';
import { makeBagLine, makeDetails } from '../testing/products';
import { doGetProductDetails } from './operations';
import {
  doClearProductStore,
  doGetProductSizeScaleRequest,
  getIsAnyProductLoading,
  getIsProductOld,
  getTotalProductState,
} from './slice';

const DETAILS = 'GET /commerce/v1/products/17';
const SIZE_SCALE = 'GET /commerce/v1/sizescalemappings';
const mapping = [{ scales: [{ gender: 1, sizes: [{ position: 42, code: '9' }] }] }];

/**
 * The answers are returned as the same object that the app was opened with, so a test can change
 * one later and the next request meets it.
 */
function openWith(answers: Answers = {}) {
  // The test's own answers are spread last and so replace the usual ones.
  const given: Answers = { [DETAILS]: { body: makeDetails() }, [SIZE_SCALE]: { body: mapping }, ...answers };
  const shop = openApp(given);
  const getProduct = (id = 17) => getTotalProductState(shop.getState().products, id);
  return {
    ...shop,
    answers: given,
    getProduct,
    /** Until the size scale is there too, which nobody waits for. */
    async fetch(forceFetch = true) {
      await shop.store.dispatch(doGetProductDetails({ productId: 17, forceFetch }));
      // The details operation doesn't wait for the size scale, so this lets the event loop turn
      // until the loading mark is gone.
      while (getProduct().sizeScale?.isLoading) await new Promise(resolve => setImmediate(resolve));
    },
  };
}

test('a product is fetched once, and again only when forced', async () => {
  const { fetch, getProduct, getRequests } = openWith();
  // Nothing is stored yet, so even an unforced call fetches; the second one finds the product.
  await fetch(false);
  await fetch(false);
  expect(getProduct()).toMatchObject({
    product: { result: { id: 17 } },
    isLoading: false,
    errorMessage: '',
    sizeScale: { isLoading: false, data: mapping },
  });
  expect(getRequests(DETAILS)).toHaveLength(1);
  expect(getRequests(SIZE_SCALE)[0]).toMatchObject({
    query: { brand: '18', gender: '1', sizescale: '204' },
    headers: { 'OV-Country': 'US', 'OV-Currency': 'USD' },
  });
  const before = getProduct();
  await fetch();
  expect(getRequests(DETAILS)).toHaveLength(2);
  // The answer is the same, but a forced fetch still renews what is noted about the product.
  expect(getProduct().meta).not.toBe(before.meta);
});

test('a size scale that was renumbered counts after a minute, also if it can not be read after that', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const { fetch, getProduct, getRequests, answers } = openWith();
  await fetch();
  await fetch(false);
  // The second look falls within the minute, so the mapping comes from the query cache.
  expect(getRequests(SIZE_SCALE)).toHaveLength(1);
  const renumbered = [{ scales: [{ gender: 1, sizes: [{ position: 42, code: '9.5' }] }] }];
  // The first round brings the new code 9.5. The second fails, and the mapping of the first has to
  // outlast it.
  for (const answer of [{ body: renumbered }, 'no answer' as const]) {
    answers[SIZE_SCALE] = answer;
    jest.advanceTimersByTime(60_000);
    await fetch(false);
    // With a mapping in the store a new fetch sets no loading mark, so the helper's loop has
    // nothing to wait for.
    await flushPromises();
    expect(getProduct().sizeScale?.data).toEqual(renumbered);
  }
  jest.useRealTimers();
});

test('a size scale that has no mapping is not asked for again at once', async () => {
  // The 404 is turned into an empty list, which is stored and cached like any other mapping.
  const { fetch, getRequests } = openWith({ [SIZE_SCALE]: { status: 404 } });
  await fetch();
  await fetch(false);
  expect(getRequests(SIZE_SCALE)).toHaveLength(1);
});

// Some of these come with a success status, so the body has to be checked too and not only the
// status.
test.each([
  ['no answer', 'no answer' as const],
  ['an empty answer', { body: '' }],
  ['a web page', { body: '<html>' }],
  ['an answer about nothing', { body: {} }],
  ['an error under a success status', { body: { status: 'Error', errors: [] } }],
])('%s leaves the stored product and tells of the failure', async (_, answer) => {
  const { fetch, getProduct, answers, getState } = openWith();
  // A good answer first, so that there is a product to keep when the next one fails.
  await fetch();
  answers[DETAILS] = answer;
  await fetch();
  expect(getProduct()).toMatchObject({ product: { result: { id: 17 } }, isLoading: false });
  expect(getProduct().errorMessage).toBeTruthy();
  expect(getIsAnyProductLoading(getState().products)).toBe(false);
});

test('a product that is sold no more is forgotten', async () => {
  const { fetch, getProduct, answers } = openWith();
  await fetch();
  // Unlike the failures above, 410 says that the product is gone, so the stored details go as
  // well.
  answers[DETAILS] = { status: 410 };
  await fetch();
  expect(getProduct()).toMatchObject({ product: undefined, meta: undefined, isUnknown: true });
});

// No variants is an error and is stored as one. No scale attribute is normal: the operation
// returns before it dispatches anything, and so the size scale stays undefined.
test.each([
  [
    'without variants',
    { variants: [] },
    { isLoading: false, error: { message: 'The product has no variants' } },
  ],
  ['without a scale', { variants: [{ ...makeDetails().result.variants[0]!, attributes: [] }] }, undefined],
])('a product %s asks for no size scale', async (_, result, sizeScale) => {
  const { fetch, getProduct, getRequests } = openWith({ [DETAILS]: { body: makeDetails(result) } });
  await fetch();
  expect(getProduct().sizeScale).toEqual(sizeScale);
  // The one request is that for the details.
  expect(getRequests()).toHaveLength(1);
});

test('a change of region drops the products but not their size scales', async () => {
  const { fetch, getProduct, store } = openWith();
  await fetch();
  store.dispatch(doClearProductStore());
  expect(getProduct()).toMatchObject({ product: undefined, meta: undefined, sizeScale: { data: mapping } });
});

test('after a hundred products 25 are left: the latest, and those in the bag', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  // Without variants no size scale is asked for, which leaves one request for each product.
  const body = (id: number) => ({ body: makeDetails({ id, variants: [] }) });
  const { store, getState } = openWith(
    Object.fromEntries(Array.from({ length: 101 }, (_, id) => [`GET /commerce/v1/products/${id}`, body(id)])),
  );
  // Product 90 is opened early and would be dropped by age; its line in the bag is what keeps it.
  store.dispatch(doFetchBagDetailsSuccess({ ...emptyBagData, items: [makeBagLine({ productId: 90 })] }));

  // Counts down, so the lowest ids are the latest. Id 0 has an answer but isn't opened.
  for (let productId = 100; productId > 0; productId--) {
    await store.dispatch(doGetProductDetails({ productId }));
    // A second between two products gives each its own time, which makes their order by age
    // certain.
    jest.advanceTimersByTime(1000);
  }
  store.dispatch(doGetProductSizeScaleRequest(2));
  // Makes 60 the latest of all, after it had long been pushed out.
  await store.dispatch(doGetProductDetails({ productId: 60, forceFetch: true }));

  const { byId, ...others } = getState().products;
  const kept = Object.keys(byId).map(Number);
  // The 25 latest are 60 and 1 to 24, and 90 comes on top of them. Integer keys of an object are
  // listed in ascending order, whatever the order of storing.
  expect(kept).toEqual([...Array.from({ length: 24 }, (_, index) => index + 1), 60, 90]);
  // The notes and errors of a product have to go together with its details, or they would pile up.
  expect(Object.keys(others.meta)).toEqual(Object.keys(byId));
  expect(Object.keys(others.errors)).toEqual(Object.keys(byId));
  jest.useRealTimers();
});

test('products of a time when the clock was ahead are old, and give way to those that are opened after it', async () => {
  const MOST_KEPT = 25;
  const HOUR = 60 * 60 * 1000;
  jest.useFakeTimers({ advanceTimers: true });
  // One answer serves all products, with the id taken from the end of the path.
  const { store, getState } = openWith({
    'GET /commerce/v1/products/*': ({ path }) => ({
      body: makeDetails({ id: Number(path.split('/').at(-1)), variants: [] }),
    }),
  });
  const open = (productId: number) => store.dispatch(doGetProductDetails({ productId }));
  // The store is filled to its limit while the clock is an hour ahead, so that after the return
  // these 25 products bear times in the future.
  jest.setSystemTime(Date.now() + HOUR);
  for (let id = 1; id <= MOST_KEPT; id++) await open(id);
  jest.setSystemTime(Date.now() - HOUR);
  expect(getIsProductOld(getState().products, 1)).toBe(true);
  // By its time alone, 26 would be the oldest of all and the first to go. It has to survive its
  // own arrival and that of 27, while products with future times make room.
  await open(26);
  expect(getIsProductOld(getState().products, 26)).toBe(false);
  await open(27);
  const kept = Object.keys(getState().products.byId);
  expect(kept).toHaveLength(MOST_KEPT);
  expect(kept).toEqual(expect.arrayContaining(['26', '27']));
  jest.useRealTimers();
});

// A page size of 0 is kept and not replaced by the usual 20. A slug takes the place of the
// categories, and a segment that of the slug. The query and the fragment of a link are cut off,
// and a space is encoded.
test.each([
  ['a category', { params: { categories: 5, pageSize: 0 } }, '', { categories: '5', pageSize: '0' }],
  ['a slug', { slug: 'men/shoes', params: { categories: 5 } }, '/men/shoes', { pageSize: '20' }],
  ['a resolved term', { segment: 'nike', slug: 'x' }, '/nike', { pageSize: '20' }],
  ['a link with its query', { slug: '/summer sale?utm=x#top' }, '/summer%20sale', { pageSize: '20' }],
])('a listing of %s', async (_, request, path, params) => {
  const { getRequests } = openWith({
    [`GET /commerce/v1/listing${path}`]: { body: { products: { entries: [] } } },
  });
  await fetchListing(request);
  expect(getRequests()[0]!.query).toEqual(params);
});

test('a slug leads to no other resource', async () => {
  const { getRequests } = openWith();
  // The empty list of requests shows that the slug is refused before anything is sent.
  await expect(fetchListing({ slug: '../../account/v1/users/me' })).rejects.toThrow('No path segment');
  expect(getRequests()).toEqual([]);
});
