import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { doGetCategoriesTop } from '@/catalog/categories/operations';
import { openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import { createDeferred } from '@/testing/promises';
import { press, renderScreens } from '@/testing/renderScreens';

import { SORTING_OPTIONS } from '../sort/options';
import { FACET_GROUPS, knowTopCategories, makePage, SNEAKERS, TOP_CATEGORIES } from '../testing/listing';
import { ProductListingsScreen } from './ProductListingsScreen';

const LISTING = 'GET /commerce/v1/listing';
const CATEGORY = { categoryId: SNEAKERS, categoryName: 'Sneakers' };

async function open(answers: Answers, params: object = CATEGORY) {
  const { store, getRequests } = openApp(answers);
  store.dispatch(knowTopCategories());
  await renderScreens({ ProductListingsScreen }, params);
  const getListRequests = () => getRequests().filter(({ path }) => path.startsWith('/commerce/v1/listing'));
  return { getListRequests, getLastParams: () => getListRequests().at(-1)!.query };
}

test('a category is filtered and sorted', async () => {
  const { getLastParams } = await open({ [LISTING]: { body: makePage() } });
  await screen.findByText('Shoe 3');
  // There is nothing to save here.
  expect(screen.queryByText('SAVE THIS SEARCH')).toBeNull();

  await press('FILTER');
  await press('Colors');
  await press('Black');
  await press('Sizes');
  await press('42');
  await press('APPLY (2)');
  await screen.findByText('FILTER (2)');
  await screen.findByText('Shoe 3');
  expect(getLastParams()).toMatchObject({
    colors: '1',
    sizes: '22',
    gender: '1',
    categories: String(SNEAKERS),
  });

  await press('SORT (POPULARITY)');
  await press('NEWEST');
  await press('APPLY');
  await screen.findByText('SORT (NEWEST)');
  await waitFor(() => expect(getLastParams()).toMatchObject({ sort: 'newitems', colors: '1' }));
});

test('the filter waits for the first categories, without which it would lack their sizes', async () => {
  const { promise, resolve } = createDeferred();
  const { store } = openApp({
    [LISTING]: { body: makePage() },
    'GET /commerce/v1/categories/top': () => promise.then(() => ({ body: TOP_CATEGORIES })),
  });
  void store.dispatch(doGetCategoriesTop());
  await renderScreens({ ProductListingsScreen }, CATEGORY);
  await screen.findByText('Shoe 1');
  expect(screen.getByRole('button', { name: 'FILTER' })).toBeDisabled();
  await act(async () => resolve());
  for (const choice of ['FILTER', 'Sizes', '42']) await press(choice);
});

test('what was ticked stays when the categories arrive with their sizes', async () => {
  const { store } = openApp({ [LISTING]: { body: makePage() } });
  await renderScreens({ ProductListingsScreen }, CATEGORY);
  for (const choice of ['FILTER', 'Colors', 'Black', 'Blue', 'Blue']) await press(choice);
  expect(screen.queryByText('Sizes')).toBeNull();
  const before = screen.getByText(/^APPLY/).children[0];
  await act(async () => void store.dispatch(knowTopCategories()));
  expect(screen.getByText('Sizes')).toBeOnTheScreen();
  expect(screen.getByText('Colors (1)')).toBeOnTheScreen();
  expect(screen.getByText(/^APPLY/).children[0]).toBe(before);
});

test('what was not applied is forgotten, and RESET takes everything back', async () => {
  const { getLastParams, getListRequests } = await open({ [LISTING]: { body: makePage() } });
  await press('FILTER');
  await press('Colors');
  await press('Black');
  await fireEvent.press(screen.getByTestId('closeX'));
  await press('FILTER');
  expect(await screen.findByText('Colors')).toBeOnTheScreen();
  expect(getListRequests()).toHaveLength(1);

  await press('Colors');
  await press('Blue');
  await press('APPLY (1)');
  await screen.findByText('FILTER (1)');
  await screen.findByText('Shoe 3');
  await press('FILTER (1)');
  await press('RESET');
  await press('APPLY');
  await screen.findByText('FILTER');
  expect(getLastParams()).not.toHaveProperty('colors');
});

test('categories keep the capitals of their names', async () => {
  const facetGroups = FACET_GROUPS.map(group => ({
    ...group,
    values: group.values.map(values =>
      values.map(value =>
        value.description === 'Line 2' ? { ...value, description: 'SB Dunk Low' } : value,
      ),
    ),
  }));
  await open({ [LISTING]: { body: makePage({ facetGroups }) } });
  await press('FILTER');
  await press('Model');
  await press('Sneakers');
  expect(await screen.findByText('SB Dunk Low')).toBeOnTheScreen();
});

test('a list that fails can be asked for again', async () => {
  const answers: Answers = { [LISTING]: { status: 500 } };
  await open(answers);
  await screen.findByText(/Something went wrong while searching for Sneakers/, {}, { timeout: 5000 });
  answers[LISTING] = { body: makePage() };
  await press('Retry');
  await screen.findByText('Shoe 1');
});

test('a list without products says so, and is asked for once', async () => {
  const { getListRequests } = await open({ [LISTING]: { body: makePage({ ids: [], facetGroups: [] }) } });
  await screen.findByText('There are no matching results yet.');
  expect(screen.getByText('Shop Nike')).toBeOnTheScreen();
  expect(getListRequests()).toHaveLength(1);
});

test('a saved list opens with its order and its filters', async () => {
  const blue = {
    ...FACET_GROUPS[3]!.values[0]![1]!,
    meta: { isSelected: true, parentKeyVal: { key: 'colors', value: 'colors' } },
  };
  const params = {
    slug: 'boots',
    categoryName: 'Boots',
    selectedSort: SORTING_OPTIONS[2],
    selectedFilters: [blue],
  };
  const { getLastParams } = await open({ [`${LISTING}/boots`]: { body: makePage() } }, params);
  await screen.findByText('FILTER (1)');
  await screen.findByText('SORT (PRICE LOW TO HIGH)');
  expect(getLastParams()).toMatchObject({ sort: 'price', sortdirection: 'asc', colors: '7' });
});
