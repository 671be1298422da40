import { act, screen } from '@testing-library/react-native';

import { doGetCategoriesSuccess } from '@/catalog/categories/slice';
import { rootNavigationPush } from '@/navigation/rootNavigation';
import { openApp } from '@/testing/openApp';
import { findOpenScreen, press, renderScreens } from '@/testing/renderScreens';

import { flattenFacetsGroup } from '../../filters/flattenFacetsGroup';
import type { FacetValue } from '../../filters/types';
import { DEFAULT_SELECTION } from '../../sort/options';
import { FACET_GROUPS, knowTopCategories, SNEAKERS, TOP_CATEGORIES } from '../../testing/listing';
import { doSaveSearch } from '../slice';
import type { SavedSearch } from '../types';
import { EditSavedSearchScreen } from './EditSavedSearchScreen';

const SCALES = [{ scales: [{ gender: 1, sizes: [{ position: 22, code: '8.5' }] }] }];
const KEY = 'searchlistings-dunk-popularity';

async function open(params: object, selectedFilters: FacetValue[] = []) {
  const { store } = openApp({ 'GET /commerce/v1/sizescalemappings': { body: SCALES } });
  store.dispatch(knowTopCategories());
  store.dispatch(doGetCategoriesSuccess(TOP_CATEGORIES));
  const search: SavedSearch = {
    key: KEY,
    name: 'dunk',
    searchFetchParams: { slugsUrl: '', queryParams: { query: 'dunk' } },
    sort: DEFAULT_SELECTION,
    selectedFilters,
    filterData: flattenFacetsGroup({ facetGroups: FACET_GROUPS }),
  };
  store.dispatch(doSaveSearch({ ...search, hasSeenTooltip: false }));
  await renderScreens({ FavoritesScreen: EditSavedSearchScreen }, params);
  return { getSearches: () => Object.values(store.getState().savedSearches.queries) };
}

test('order and filters are changed, and the list shows them', async () => {
  const { getSearches } = await open({ savedSearchKey: KEY, navigatedFromListings: true });
  await screen.findByText('No Filters Selected');
  await press('POPULARITY');
  await press('NEWEST');
  await press('APPLY');
  await press('FILTERS');
  await press('Colors');
  await press('Black');
  await press('Sizes');
  await press('8.5');
  await press('APPLY (2)');
  await screen.findByText('Sizes (Mens): ');

  await press('SAVE');
  const [saved] = getSearches();
  expect(saved).toMatchObject({ sort: { key: 'newest' }, activeGenderSizeScale: 1 });
  expect(saved!.selectedFilters.map(({ value }) => value)).toEqual([22, 1]);
  expect(await findOpenScreen()).toEqual([
    'SearchResultsScreen',
    {
      searchKeyword: 'dunk',
      searchFetchParams: saved!.searchFetchParams,
      selectedSort: saved!.sort,
      selectedFilters: saved!.selectedFilters,
      filterData: saved!.filterData,
      activeGenderSizeScale: 1,
    },
  ]);
  expect(saved!.filterData.map(({ dynamic }) => dynamic)).toContain(SNEAKERS);
});

test('all of a category goes by its name', async () => {
  const meta = { isSelected: false, parentKeyVal: { key: 'categories', value: '0' } };
  await open({ savedSearchKey: KEY }, [{ value: SNEAKERS, description: 'All', meta }]);
  expect(await screen.findByText('Sneakers')).toBeOnTheScreen();
});

test('where the search is gone there is nothing to edit', async () => {
  openApp();
  await renderScreens({ HomeScreen: () => null, EditSavedSearchScreen });
  await act(() => rootNavigationPush('EditSavedSearchScreen', { savedSearchKey: 'toString' }));
  expect(await findOpenScreen()).toEqual(['HomeScreen', undefined]);
});
