import { StackActions } from '@react-navigation/native';
import { focusManager } from '@tanstack/react-query';
import { act, screen, waitFor } from '@testing-library/react-native';

import { getCurrentRouteName, rootNavigationRef } from '@/navigation/rootNavigation';
import { openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';
import { findOpenScreen, press, renderScreens } from '@/testing/renderScreens';

import { flattenFacetsGroup } from '../../filters/flattenFacetsGroup';
import { doSaveSearch } from '../../savedSearches/slice';
import { DEFAULT_SELECTION } from '../../sort/options';
import { FACET_GROUPS, knowTopCategories, makePage } from '../../testing/listing';
import { SearchResultsScreen } from './SearchResultsScreen';

const INTENT = 'GET /commerce/v1/search/intent';
const LISTING = 'GET /commerce/v1/listing';
const text = { body: { typeRequest: 0, resources: [{ typeFilter: 10, values: [{ value: 'dunk' }] }] } };
const product = { body: { typeRequest: 1, resources: [{ typeFilter: 0, values: [{ value: '17' }] }] } };

async function open(answers: Answers, params: object = { searchKeyword: 'dunk' }) {
  const catalogue = openApp(answers);
  await renderScreens({ SearchResultsScreen }, params);
  return catalogue;
}

const SLOW = { timeout: 5000 };

test('a term is resolved, listed, saved and forgotten', async () => {
  const { store, getRequests } = await open({
    [INTENT]: text,
    [LISTING]: { body: makePage({ totalItems: 57 }) },
  });
  await screen.findByText('Your search for "dunk" returned 57 results');
  const paths = getRequests().map(({ path }) => path);
  expect(paths.filter(path => path.startsWith('/commerce'))).toEqual([
    '/commerce/v1/search/intent',
    '/commerce/v1/listing',
  ]);

  await press('SAVE THIS SEARCH');
  await screen.findByText('FORGET THIS SEARCH');
  const [saved] = Object.values(store.getState().savedSearches.queries);
  expect(saved).toMatchObject({
    name: 'dunk',
    searchFetchParams: { slugsUrl: '', queryParams: { query: 'dunk' } },
  });
  expect(store.getState().savedSearches.isConfirmationBannerVisible).toBe(true);

  await press('FORGET THIS SEARCH');
  expect(store.getState().savedSearches.queries).toEqual({});
});

test('an eleventh search is refused, with the reason', async () => {
  const { store } = await open({ [INTENT]: text, [LISTING]: { body: makePage() } });
  const others = {
    name: '',
    sort: DEFAULT_SELECTION,
    selectedFilters: [],
    filterData: [],
    hasSeenTooltip: false,
  };
  await act(() => {
    for (let i = 0; i < 10; i += 1) store.dispatch(doSaveSearch({ ...others, key: String(i) }));
  });
  await press('SAVE THIS SEARCH');
  expect(store.getState().alert).toMatchObject({ visible: true, title: 'Limit Reached' });
  expect(Object.keys(store.getState().savedSearches.queries)).toHaveLength(10);
});

test('a term that names a product opens its page in place of the results', async () => {
  await open({ [INTENT]: product });
  await waitFor(() => expect(getCurrentRouteName()).toBe('ProductDetailsScreen'));
  expect(await findOpenScreen()).toEqual(['ProductDetailsScreen', { productId: 17 }]);
});

test('an answer that comes late takes nothing away from what was opened meanwhile', async () => {
  let answer: (product: object) => void;
  await open({ [INTENT]: () => new Promise(resolve => (answer = resolve)) });
  await waitFor(() => expect(answer).toBeDefined());
  await act(() => rootNavigationRef.dispatch(StackActions.push('WebViewScreen')));
  await act(async () => answer(product));
  await waitFor(() => expect(rootNavigationRef.getRootState()?.routes[0]!.name).toBe('ProductDetailsScreen'));
  expect(getCurrentRouteName()).toBe('WebViewScreen');
});

test('a term that cannot be resolved can be tried again', async () => {
  const answers: Answers = { [INTENT]: { status: 500 }, [LISTING]: { body: makePage() } };
  await open(answers);
  await screen.findByText(/Something went wrong while searching for dunk/, {}, SLOW);
  answers[INTENT] = text;
  await press('Retry');
  await screen.findByText('Shoe 1');
});

test('the results stay when the term cannot be resolved again at a return to the app', async () => {
  const { answers, getRequests } = await open({ [INTENT]: text, [LISTING]: { body: makePage() } });
  await screen.findByText('Shoe 1');
  answers[INTENT] = { status: 400 };
  await act(async () => focusManager.onFocus());
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(getRequests(INTENT)).toHaveLength(2);
  expect(screen.getByText('Shoe 1')).toBeVisible();
});

test('a saved search lists what was saved, also when its term means nothing any more', async () => {
  const { getRequests } = await open(
    { [INTENT]: { status: 500 }, [`${LISTING}/men`]: { body: makePage() } },
    {
      searchKeyword: 'dunk',
      searchFetchParams: { slugsUrl: 'men', queryParams: { query: 'old dunk' } },
      filterData: [],
      selectedFilters: [],
      selectedSort: DEFAULT_SELECTION,
    },
  );
  await screen.findByText('Shoe 1');
  const listing = getRequests().find(({ path }) => path === '/commerce/v1/listing/men');
  expect(listing!.query).toMatchObject({ query: 'old dunk' });
});

test('an edited search brings back neither gender nor model that were chosen before', async () => {
  const shop = openApp({ [INTENT]: text, [LISTING]: { body: makePage() } });
  shop.store.dispatch(knowTopCategories());
  await renderScreens({ SearchResultsScreen }, { searchKeyword: 'dunk' });
  const getQuery = () => shop.getRequests(LISTING).at(-1)!.query;
  for (const choice of ['FILTER', 'Model', 'Sneakers', 'Line 2', 'Sizes', '42', 'APPLY (2)'])
    await press(choice);
  await waitFor(() => expect(getQuery()).toMatchObject({ gender: '1', categories: '2', sizes: '22' }));

  const edit = (more: object) =>
    act(async () =>
      rootNavigationRef.navigate('SearchResultsScreen', {
        searchKeyword: 'dunk',
        searchFetchParams: { slugsUrl: '', queryParams: { query: 'dunk' } },
        filterData: flattenFacetsGroup({ facetGroups: FACET_GROUPS }),
        selectedSort: DEFAULT_SELECTION,
        ...more,
      }),
    );
  await edit({ selectedFilters: [] });
  await waitFor(() => expect(getQuery()).not.toHaveProperty('gender'));

  const meta = { isSelected: true, parentKeyVal: { key: 'sizes', value: 'sizes' } };
  await edit({ selectedFilters: [{ value: 22, meta }], activeGenderSizeScale: 0 });
  await waitFor(() => expect(getQuery()).toMatchObject({ gender: '0', sizes: '22' }));
  for (const choice of ['FILTER (1)', 'Sizes', '41', 'APPLY (1)']) await press(choice);
  await waitFor(() => expect(getQuery()).toMatchObject({ gender: '0', sizes: '21' }));
  expect(getQuery()).not.toHaveProperty('categories');
});

test('a term like the name of a built-in opens as any other', async () => {
  const { store } = await open(
    { [INTENT]: text, [LISTING]: { body: makePage() } },
    { searchKeyword: 'constructor' },
  );
  await screen.findByText('Shoe 1');
  expect(Object.keys(store.getState().user.tracking.productListViewTimes)).toEqual(['constructor']);
});
