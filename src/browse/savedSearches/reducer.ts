import type { Reducer } from 'redux';

import type { Action } from '@/store/actions';

export type SavedSearchesState = { queries: object; isConfirmationBannerVisible: boolean; isEditing: boolean };

declare module '@/store/rootState' {
  interface RootState {
    savedSearches: SavedSearchesState;
  }
}

export const INITIAL_SAVED_SEARCHES_STATE: SavedSearchesState = { queries: {}, isConfirmationBannerVisible: false, isEditing: false };

export const savedSearchesReducer: Reducer<SavedSearchesState, Action> = (state = INITIAL_SAVED_SEARCHES_STATE) => state;
