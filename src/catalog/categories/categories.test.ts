import { openApp } from '@/testing/openApp';

import { doClearProductStore } from '../products/slice';
import { doGetCategories, doGetCategoriesSizeScales, doGetCategoriesTop } from './operations';
import { getCategoriesWithoutSizeScale, shouldUpdateCategories } from './slice';
import { findCategoryNode, makeCategoryTree } from './tree';

const TOP = 'GET /commerce/v1/categories/top';
const ALL = 'GET /commerce/v1/categories';
const category = (id: number, parentId?: number) => ({
  id,
  parentId,
  name: `C${id}`,
  gender: 1,
  uuid: `u${id}`,
});

const MINUTE = 60000;

beforeEach(() => jest.useFakeTimers({ now: 10 * MINUTE, advanceTimers: true }));
afterEach(() => jest.useRealTimers());

test('both lists are fetched at once and stay fresh for five minutes', async () => {
  const { store, getState, getRequests } = openApp({
    [TOP]: { body: [category(1)] },
    [ALL]: { body: [category(1), category(2, 1)] },
  });
  const refresh = () =>
    Promise.all([store.dispatch(doGetCategoriesTop()), store.dispatch(doGetCategories())]);

  await refresh();
  expect(getState().categories).toMatchObject({
    isLoading: false,
    top: { result: [{ id: 1 }], byId: { 1: { name: 'C1' } } },
    all: { result: [{ id: 1 }, { id: 2 }] },
  });
  expect(getRequests().map(({ headers }) => headers['OV-Country'])).toEqual([undefined, 'US']);

  jest.setSystemTime(15 * MINUTE - 1000);
  await refresh();
  expect(getRequests()).toHaveLength(2);

  jest.setSystemTime(16 * MINUTE);
  await refresh();
  expect(getRequests()).toHaveLength(4);
});

test.each([
  ['no answer', 'no answer' as const, 'Network Error'],
  ['an error under a success status', { body: { status: 'Error' } }, 'OVC Error as 201'],
])('%s leaves the list that was there', async (_, answer, message) => {
  const answers: Parameters<typeof openApp>[0] = { [ALL]: { body: [category(1)] } };
  const { store, getState } = openApp(answers);
  await store.dispatch(doGetCategories());
  jest.setSystemTime(20 * MINUTE);

  answers[ALL] = answer;
  await store.dispatch(doGetCategories());
  expect(getState().categories).toMatchObject({
    error: { message },
    isLoading: false,
    all: { result: [{ id: 1 }] },
  });
});

test('a change of region makes the lists stale, but keeps them', async () => {
  const { store, getState } = openApp({ [ALL]: { body: [category(1)] } });
  await store.dispatch(doGetCategories());
  expect(shouldUpdateCategories(getState().categories)).toBe(false);
  // The clock was ahead when they were fetched.
  jest.setSystemTime(0);
  expect(shouldUpdateCategories(getState().categories)).toBe(true);
  jest.setSystemTime(10 * MINUTE);

  store.dispatch(doClearProductStore());
  expect(shouldUpdateCategories(getState().categories)).toBe(true);
  expect(getState().categories.all.result).toHaveLength(1);
});

test('a category whose size scale could not be had is asked for again, the others are not', async () => {
  const scales = [{ gender: 1, sizes: [{ position: 24, code: '9.5' }] }];
  let isDown = false;
  const { store, getState } = openApp({
    'GET /commerce/v1/sizescalemappings': () => (isDown ? { status: 500 } : { body: [{ scales }] }),
  });
  const fetchScales = async (id: number) => {
    await store.dispatch(doGetCategoriesSizeScales([id]));
    const isRunning = () => getState().categories.meta.isFetchingSizeScalesById[id];
    while (isRunning()) await new Promise(resolve => setImmediate(resolve));
  };
  await fetchScales(1);
  isDown = true;
  await fetchScales(2);

  const groups = [1, 2].map(dynamic => ({ type: 24, dynamic }));
  expect(getCategoriesWithoutSizeScale(getState().categories, [{ type: 9 }, ...groups])).toEqual([2]);
  expect(getState().categories.sizeScaleById.data).toEqual({ 1: scales });
});

test('the tree holds every category under its parent', () => {
  const tree = makeCategoryTree([category(1), category(5, 1), category(9, 5), category(2), category(7, 404)]);
  expect(Object.keys(tree)).toEqual(['1', '2']);
  expect(findCategoryNode(tree, 9)).toEqual({ name: 'C9', gender: 1, uuid: 'u9', subCategories: {} });
  expect(findCategoryNode(tree, 7)).toBeUndefined();
  expect(findCategoryNode(tree, '9' as never)).toBeUndefined();
});
