import type { Action } from '@/store/actions';

import type { SavedSearch, SavedSearchEdit } from './types';

export const SAVE_SEARCH = 'SAVED_SEARCHES/SAVE_SEARCH';
export const SHOW_SAVE_SEARCH_CONFIRMATION = 'SAVED_SEARCHES/SHOW_SAVE_SEARCH_CONFIRMATION';
export const TOGGLE_EDIT_SAVED_SEARCHES = 'SAVED_SEARCHES/TOGGLE_EDIT_SAVED_SEARCHES';
export const BULK_DELETE_SAVED_SEARCHES = 'SAVED_SEARCHES/BULK_DELETE_SAVED_SEARCHES';
export const EDIT_SAVED_SEARCH = 'SAVED_SEARCHES/EDIT_SAVED_SEARCH';

/** `hasSeenTooltip`: the hint to save the search had shown before. */
export type SaveSearchPayload = SavedSearch & { hasSeenTooltip: boolean };
export type EditSavedSearchPayload = SavedSearchEdit & { keyBeingEdited: string };

/** Saves a search, or forgets one that is saved. */
export const doSaveSearch = (payload: SaveSearchPayload): Action => ({ type: SAVE_SEARCH, payload });

export const doShowSaveSearchConfirmation = (isVisible: boolean): Action => ({
  type: SHOW_SAVE_SEARCH_CONFIRMATION,
  payload: { isVisible },
});

/** Without a value it goes over to the other state. */
export const doToggleEditSaveSearches = (isEditing?: boolean): Action => ({
  type: TOGGLE_EDIT_SAVED_SEARCHES,
  payload: { isEditing },
});

export const doBulkDeleteSavedSearches = (keys: string[]): Action => ({
  type: BULK_DELETE_SAVED_SEARCHES,
  payload: { keys },
});

export const doEditSavedSearch = (payload: EditSavedSearchPayload): Action => ({
  type: EDIT_SAVED_SEARCH,
  payload,
});
