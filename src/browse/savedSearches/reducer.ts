import { combineReducers } from 'redux';
import type { Reducer } from 'redux';

import type { Action } from '@/store/actions';

import * as types from './actions';
import type { EditSavedSearchPayload, SaveSearchPayload } from './actions';
import { applyEdit } from './applyEdit';
import { reportBulkDelete, reportEdit, reportForget, reportSave } from './reports';
import type { SavedSearch } from './types';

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

/** An edited search keeps its place. When it becomes the same as another one, one of them stays. */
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

function queriesReducer(queries: SavedSearchQueries = {}, { type, payload }: Action): SavedSearchQueries {
  switch (type) {
    case types.SAVE_SEARCH:
      return toggleSearch(queries, payload as SaveSearchPayload);
    case types.BULK_DELETE_SAVED_SEARCHES:
      return deleteSearches(queries, (payload as { keys: string[] }).keys);
    case types.EDIT_SAVED_SEARCH:
      return editSearch(queries, payload as EditSavedSearchPayload);
    default:
      return queries;
  }
}

const bannerReducer = (isVisible = false, { type, payload }: Action): boolean =>
  type === types.SHOW_SAVE_SEARCH_CONFIRMATION ? (payload as { isVisible: boolean }).isVisible : isVisible;

const isEditingReducer = (isEditing = false, { type, payload }: Action): boolean =>
  type === types.TOGGLE_EDIT_SAVED_SEARCHES
    ? ((payload as { isEditing?: boolean }).isEditing ?? !isEditing)
    : isEditing;

export const savedSearchReducer = combineReducers({
  queries: queriesReducer,
  isConfirmationBannerVisible: bannerReducer,
  isEditing: isEditingReducer,
}) as Reducer<SavedSearchesState, Action>;
