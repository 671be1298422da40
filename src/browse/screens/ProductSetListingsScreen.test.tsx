import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { queryClient } from '@/api/queryClient';
import { FilterType } from '@/catalog/model/enumerations';
import { rootNavigationRef } from '@/navigation/rootNavigation';
import { openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import { press, renderScreens } from '@/testing/renderScreens';

import { knowTopCategories, makePage, SNEAKERS } from '../testing/listing';
import { ProductSetListingsScreen } from './ProductSetListingsScreen';

const SET = 'GET /commerce/v1/sets/drop';

async function open(answers: Answers) {
  const { store, getRequests } = openApp(answers);
  store.dispatch(knowTopCategories());
  await renderScreens({ ProductSetListingsScreen }, { slugOrId: 'drop', title: '' });
  return {
    getLastParams: () =>
      getRequests()
        .filter(({ path }) => path.endsWith('/sets/drop'))
        .at(-1)!.query,
  };
}

test('a set takes its own name, and is filtered by sizes with their category', async () => {
  const answers: Answers = { [SET]: { body: makePage({ name: 'Summer Drop' }) } };
  const { getLastParams } = await open(answers);
  await screen.findByText('Shoe 1');
  expect(rootNavigationRef.getCurrentOptions()).toMatchObject({ headerTitle: 'Summer Drop' });
  expect(getLastParams()).toMatchObject({ sort: 'ranking', pageIndex: '1' });

  await press('FILTER');
  await press('Sizes');
  await press('42');
  // The platform takes the category for one that the list is of.
  const filterSegments = [{ type: FilterType.Categories, value: SNEAKERS }];
  answers[SET] = { body: makePage({ filterSegments }) };
  await press('APPLY (1)');
  await screen.findByText('FILTER (1)');
  expect(getLastParams()).toMatchObject({ sizes: '22', categories: String(SNEAKERS), gender: '1' });

  // The shopper has not chosen it.
  await screen.findByText('Shoe 1');
  await press('FILTER (1)');
  expect(await screen.findByText('APPLY (1)')).toBeOnTheScreen();
});

test('a set that fails can be asked for again', async () => {
  const answers: Answers = { [SET]: { status: 500 } };
  await open(answers);
  await screen.findByText(/Something went wrong while searching for Product/, {}, { timeout: 20000 });
  answers[SET] = { body: makePage() };
  await press('Retry');
  await waitFor(() => screen.getByText('Shoe 1'));
});

const FAILURE = /Something went wrong/;

test('a set whose next page fails keeps its products in sight, and gets the page on demand', async () => {
  const answers: Answers = { [SET]: { body: makePage({ totalPages: 2 }) } };
  await open(answers);
  const product = await screen.findByText('Shoe 1');
  answers[SET] = { status: 500 };
  await fireEvent(product, 'endReached');
  await screen.findByText(FAILURE, {}, { timeout: 20000 });
  expect(product).toBeVisible();

  answers[SET] = { body: makePage({ ids: [9], number: 2, totalPages: 2 }) };
  await press('Retry');
  await screen.findByText('Shoe 9');
  expect(product).toBeVisible();
  expect(screen.queryByText(FAILURE)).toBeNull();
});

test('a set that cannot be refreshed keeps its products, and gets further ones all the same', async () => {
  const answers: Answers = { [SET]: { body: makePage({ totalPages: 2 }) } };
  await open(answers);
  const product = await screen.findByText('Shoe 1');
  answers[SET] = { status: 400 };
  await fireEvent(product, 'refresh');
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  expect(product).toBeVisible();
  expect(screen.queryByText(FAILURE)).toBeNull();

  answers[SET] = { body: makePage({ ids: [9], number: 2, totalPages: 2 }) };
  await fireEvent(product, 'endReached');
  await screen.findByText('Shoe 9');
});
