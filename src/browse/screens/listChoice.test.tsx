import { act, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { rootNavigationRef } from '@/navigation/rootNavigation';
import { openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import { press, renderScreens } from '@/testing/renderScreens';

import { SearchResultsScreen } from '../search/results/SearchResultsScreen';
import { knowTopCategories, makePage } from '../testing/listing';
import { ProductListingsScreen } from './ProductListingsScreen';
import { ProductSetListingsScreen } from './ProductSetListingsScreen';

const page = { body: makePage() };
const answers = {
  'GET /commerce/v1/search/intent': { body: { typeRequest: 0, resources: [] } },
  'GET /commerce/v1/listing': page,
  'GET /commerce/v1/sets/1': page,
  'GET /commerce/v1/sets/2': page,
};

test.each<[string, ComponentType, object, object]>([
  [
    'ProductListingsScreen',
    ProductListingsScreen,
    { categoryId: 1, categoryName: 'Shoes' },
    { categoryId: 2, categoryName: 'Boots' },
  ],
  ['SearchResultsScreen', SearchResultsScreen, { searchKeyword: 'dunk' }, { searchKeyword: 'jordan' }],
  ['ProductSetListingsScreen', ProductSetListingsScreen, { slugOrId: 1 }, { slugOrId: 2 }],
])(
  '%s: a list that takes the place of another has none of its filters',
  async (name, list, first, second) => {
    const { store, getRequests } = openApp(answers);
    store.dispatch(knowTopCategories());
    await renderScreens({ [name]: list }, first);
    await press('FILTER');
    await press('Colors');
    await press('Black');
    await press('APPLY (1)');
    await screen.findByText('FILTER (1)');

    await act(async () => rootNavigationRef.navigate(name, second));
    await screen.findByText('FILTER');
    await waitFor(() => expect(getRequests().at(-1)!.query).not.toHaveProperty('colors'));
  },
);

test.each<[string, ComponentType, object]>([
  ['ProductListingsScreen', ProductListingsScreen, { categoryId: 1, categoryName: 'Shoes' }],
  ['ProductSetListingsScreen', ProductSetListingsScreen, { slugOrId: 1 }],
])('%s: the bar above a list stays while another order is on its way', async (name, list, params) => {
  const slowly: Answers = { ...answers };
  openApp(slowly).store.dispatch(knowTopCategories());
  await renderScreens({ [name]: list }, params);
  await press('SORT (POPULARITY)');
  for (const request of Object.keys(slowly)) slowly[request] = () => new Promise(() => undefined);
  await press('NEWEST');
  await press('APPLY');
  expect(await screen.findByText('SORT (NEWEST)')).toBeOnTheScreen();
  expect(screen.queryByText('Shoe 1')).toBeNull();
});
