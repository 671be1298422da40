import { createSelector } from 'reselect';

import { flag, id, list, maybe, number, oneOf, orElse, record, recordOf, text } from '@/api/shapes';
import type { Shape } from '@/api/shapes';
import { genderShape } from '@/catalog/model/shapes';
import { createAction, createReducer, on } from '@/store/slice';
import { stored, transient } from '@/store/stored';

import type { FilterFacet } from '../filters/types';
import { DEFAULT_SELECTION } from '../sort/options';
import { applyEdit } from './applyEdit';
import { renewKeys } from './renewKeys';
import { reportBulkDelete, reportEdit, reportForget, reportSave } from './reports';
import type { SavedSearch, SavedSearchEdit } from './types';

/** By key, in the order of saving. */
export type SavedSearchQueries = Record<string, SavedSearch>;

export type SavedSearchesState = {
  queries: SavedSearchQueries;
  /** Listings tell that their search was saved. */
  isConfirmationBannerVisible: boolean;
  /** The favourites tab lets saved searches be selected and deleted. */
  isEditing: boolean;
};

declare module '@/store/rootState' {
  interface RootState {
    savedSearches: SavedSearchesState;
  }
}

/** `hasSeenTooltip`: the hint to save the search had shown before. */
export type SaveSearchPayload = SavedSearch & { hasSeenTooltip: boolean };
type EditSavedSearchPayload = SavedSearchEdit & { keyBeingEdited: string };

/** Saves a search, or forgets one that is saved. */
export const doSaveSearch = createAction<SaveSearchPayload>('SAVED_SEARCHES/SAVE_SEARCH');
export const doEditSavedSearch = createAction<EditSavedSearchPayload>('SAVED_SEARCHES/EDIT_SAVED_SEARCH');
/** Takes the keys. */
export const doBulkDeleteSavedSearches = createAction<string[]>('SAVED_SEARCHES/BULK_DELETE_SAVED_SEARCHES');
export const doShowSaveSearchConfirmation = createAction<boolean>(
  'SAVED_SEARCHES/SHOW_SAVE_SEARCH_CONFIRMATION',
);
const setIsEditing = createAction<boolean | undefined>('SAVED_SEARCHES/TOGGLE_EDIT_SAVED_SEARCHES');
/** Without a value it goes over to the other state. */
export const doToggleEditSaveSearches = (isEditing?: boolean) => setIsEditing(isEditing);

function toggleSearch(queries: SavedSearchQueries, payload: SaveSearchPayload): SavedSearchQueries {
  const { hasSeenTooltip: _, ...search } = payload;
  if (!Object.hasOwn(queries, search.key)) {
    reportSave(payload);
    return { ...queries, [search.key]: search };
  }
  const { [search.key]: _forgotten, ...others } = queries;
  reportForget(payload, Object.keys(others).length === 0);
  return others;
}

function deleteSearches(queries: SavedSearchQueries, keys: readonly string[]): SavedSearchQueries {
  reportBulkDelete(keys.flatMap(key => (Object.hasOwn(queries, key) ? queries[key]! : [])));
  return Object.fromEntries(Object.entries(queries).filter(([key]) => !keys.includes(key)));
}

/** An edited search keeps its position. If it becomes equal to another one, only one of them is kept. */
function editSearch(
  queries: SavedSearchQueries,
  { keyBeingEdited, ...edit }: EditSavedSearchPayload,
): SavedSearchQueries {
  if (!Object.hasOwn(queries, keyBeingEdited)) return queries;
  const edited = applyEdit(queries[keyBeingEdited]!, edit);
  reportEdit(edited);
  return Object.fromEntries(
    Object.entries(queries).map(([key, search]) =>
      key === keyBeingEdited ? [edited.key, edited] : [key, search],
    ),
  );
}

const INITIAL_SAVED_SEARCHES_STATE: SavedSearchesState = {
  queries: {},
  isConfirmationBannerVisible: false,
  isEditing: false,
};

export const savedSearchReducer = createReducer(INITIAL_SAVED_SEARCHES_STATE, [
  on(doSaveSearch, (state, search) => ({ ...state, queries: toggleSearch(state.queries, search) })),
  on(doEditSavedSearch, (state, edit) => ({ ...state, queries: editSearch(state.queries, edit) })),
  on(doBulkDeleteSavedSearches, (state, keys) => ({
    ...state,
    queries: deleteSearches(state.queries, keys),
  })),
  on(doShowSaveSearchConfirmation, (state, isConfirmationBannerVisible) => ({
    ...state,
    isConfirmationBannerVisible,
  })),
  on(setIsEditing, (state, isEditing = !state.isEditing) => ({ ...state, isEditing })),
]);

const facetValueShape = record({
  value: id,
  meta: record({
    isSelected: flag,
    parentKeyVal: record({ key: text, value: text }),
    modifiedValue: maybe(id),
  }),
});

/** Not validated in depth, because it has thousands of rows, all of which were validated when the list was shown. */
const filterDataShape = list(record({ key: text, subListData: list(record({})) })) as Shape<FilterFacet[]>;

const sortShape = record({
  label: text,
  key: oneOf('popularity', 'newest', 'priceLowToHigh', 'priceHighToLow'),
  params: list(record({ param: text, value: text })),
  isSelected: flag,
});

const savedSearchShape: Shape<SavedSearch> = record({
  key: text,
  name: orElse(text, ''),
  categoryId: maybe(number),
  slug: maybe(text),
  searchFetchParams: maybe(record({ slugsUrl: text, queryParams: recordOf(text) })),
  sort: orElse(sortShape, DEFAULT_SELECTION),
  selectedFilters: orElse(list(facetValueShape), []),
  filterData: orElse(filterDataShape, []),
  activeGenderSizeScale: maybe(genderShape),
});

export const savedSearchesTransform = stored(INITIAL_SAVED_SEARCHES_STATE, {
  queries: queries => renewKeys(recordOf(savedSearchShape)(queries)),
  isConfirmationBannerVisible: transient,
  isEditing: transient,
});

/** All below take the `savedSearches` slice. */
export const getSavedSearches = (savedSearches: SavedSearchesState) => savedSearches.queries;
export const getNumOfSavedSearches = createSelector(
  [getSavedSearches],
  queries => Object.keys(queries).length,
);
export const getDoesUserHaveASavedSearch = (savedSearches: SavedSearchesState) =>
  getNumOfSavedSearches(savedSearches) > 0;
export const getIsEditingSavedSearch = (savedSearches: SavedSearchesState) => savedSearches.isEditing;
export const isAmongSavedSearches = (savedSearches: SavedSearchesState, key: string) =>
  Object.hasOwn(savedSearches.queries, key);
export const isBannerVisible = (savedSearches: SavedSearchesState) =>
  savedSearches.isConfirmationBannerVisible;
