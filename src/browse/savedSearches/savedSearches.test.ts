import { openApp } from '@/testing/openApp';
import { loggedCalls } from '@/testing/platform/analytics';
import { pushDevice } from '@/testing/platform/push';

import type { FacetValue, FilterFacet } from '../filters/types';
import { DEFAULT_SELECTION, SORTING_OPTIONS } from '../sort/options';
import { applyEdit } from './applyEdit';
import { renewKeys } from './renewKeys';
import {
  doBulkDeleteSavedSearches,
  doEditSavedSearch,
  doSaveSearch,
  doToggleEditSaveSearches,
} from './slice';
import type { SavedSearch } from './types';

const newest = SORTING_OPTIONS[1]!;

const color = (value: number, isSelected = true): FacetValue => ({
  value,
  description: `Colour ${value}`,
  meta: { isSelected, parentKeyVal: { key: 'colors', value: 'colors' }, modifiedValue: value },
});
const category: FacetValue = {
  value: 7,
  description: 'Boots',
  meta: { isSelected: false, parentKeyVal: { key: 'categories', value: '0' } },
};
const colors = (...rows: FacetValue[]): FilterFacet[] => [
  { type: 11, key: 'colors', description: 'Colors', values: [], subListData: rows },
];

/** As a list would save it. */
function makeSearch(name: string, more: Partial<SavedSearch> = {}): SavedSearch {
  const search: SavedSearch = {
    key: '',
    name,
    searchFetchParams: { slugsUrl: '', queryParams: { query: name } },
    sort: DEFAULT_SELECTION,
    selectedFilters: [],
    filterData: colors(color(1, false), color(2, false)),
    ...more,
  };
  return { ...search, key: applyEdit(search, { activeGenderSizeScale: search.activeGenderSizeScale }).key };
}

function openSearches(...searches: SavedSearch[]) {
  const { store, getState } = openApp();
  const save = (search: SavedSearch) => store.dispatch(doSaveSearch({ ...search, hasSeenTooltip: false }));
  searches.forEach(save);
  loggedCalls.logEvent.mockClear();
  return { store, save, getQueries: () => getState().savedSearches.queries };
}

const getNames = (queries: object) => Object.values(queries).map(({ name }) => name);
const findEvents = async () => {
  await new Promise(setImmediate);
  return loggedCalls.logEvent.mock.calls;
};

test('saving a saved search forgets it, and the campaigns hear when none is left', async () => {
  const { save, getQueries } = openSearches();
  const search = makeSearch('dunk');
  save(search);
  expect(getQueries()).toEqual({ [search.key]: search });
  expect(Number(pushDevice.tags.lastSavedSearchAt)).toBeCloseTo(Date.now() / 1000, -1);

  save(search);
  expect(getQueries()).toEqual({});
  expect(pushDevice.tags).not.toHaveProperty('lastSavedSearchAt');
  expect((await findEvents()).map(([name]) => name)).toEqual(['Save_Search_Add', 'Save_Search_Delete']);
});

test('an edited search keeps its place, its whole name and what was not changed', async () => {
  const edited = makeSearch('air-force-1', { selectedFilters: [color(1), category] });
  const { store, getQueries } = openSearches(makeSearch('first'), edited, makeSearch('last'));
  store.dispatch(doEditSavedSearch({ keyBeingEdited: edited.key, sortSelection: newest }));

  expect(getNames(getQueries())).toEqual(['first', 'air-force-1', 'last']);
  const key = 'searchlistings-air-force-1-newest-colour 1-1-colors-boots-7-categories';
  expect(getQueries()[key]).toEqual({ ...edited, key, sort: newest, activeGenderSizeScale: undefined });
  expect(await findEvents()).toHaveLength(1);
});

test('applied filters replace the former ones, with the categories that were chosen beside them', () => {
  const search = makeSearch('dunk', { selectedFilters: [color(1), category] });
  const edit = { filters: colors(color(1, false), color(2)), selectedCategories: [category] };
  expect(applyEdit(search, edit).selectedFilters).toEqual([color(2), category]);
  expect(applyEdit(search, { filters: colors(color(1, false)) }).selectedFilters).toEqual([]);
});

test('an edit that makes two searches the same leaves one', () => {
  const [first, second] = [makeSearch('dunk'), makeSearch('dunk', { sort: newest })];
  const { store, getQueries } = openSearches(first, makeSearch('between'), second);
  store.dispatch(doEditSavedSearch({ keyBeingEdited: first.key, sortSelection: newest }));
  expect(Object.keys(getQueries())).toEqual([second.key, makeSearch('between').key]);
});

test('many are deleted at once; keys that are not saved change nothing', async () => {
  const searches = ['constructor', '鞋', '%"'].map(name => makeSearch(name));
  const { store, getQueries } = openSearches(...searches);
  store.dispatch(doBulkDeleteSavedSearches([searches[0]!.key, 'toString', searches[2]!.key]));
  store.dispatch(doEditSavedSearch({ keyBeingEdited: 'toString', sortSelection: newest }));
  expect(getNames(getQueries())).toEqual(['鞋']);
  expect(pushDevice.tags).toHaveProperty('lastSavedSearchAt');
  expect(await findEvents()).toHaveLength(1);
});

test('the favourites go in and out of their edit mode', () => {
  const { store } = openSearches();
  const toggle = (isEditing?: boolean) => {
    store.dispatch(doToggleEditSaveSearches(isEditing));
    return store.getState().savedSearches.isEditing;
  };
  expect([toggle(), toggle(), toggle(false), toggle(true)]).toEqual([true, false, false, true]);
});

test('a search for a price that an earlier version has saved is found by its list', () => {
  const price: FacetValue = {
    value: 40,
    meta: { isSelected: true, parentKeyVal: { key: 'price', value: 'Price' }, modifiedValue: '0-250' },
  };
  const search = makeSearch('dunk', { selectedFilters: [price] });
  const other = makeSearch('first');
  const stored = { old: { ...search, key: 'old' }, [other.key]: other };
  expect(renewKeys(stored)).toEqual({ [search.key]: search, [other.key]: other });
});
