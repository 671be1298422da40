import type { Action } from '@/store/actions';

import * as types from './actions';
import type { SuggestionsPayload } from './actions';
import type { SearchSuggestion } from './types';

/** The app's one search. It starts afresh with every run. */
export type SearchState = {
  isModalVisible: boolean;
  areSuggestionsLoading: boolean;
  suggestions: {
    data: SearchSuggestion[];
    /** False when the list was not the platform's answer. */
    responseFromServer: boolean;
  };
  /** The text of the last request's failure. */
  suggestionsError: unknown;
  didYouMean: SearchSuggestion[];
};

declare module '@/store/rootState' {
  interface RootState {
    search: SearchState;
  }
}

export const INITIAL_SEARCH_STATE: SearchState = {
  isModalVisible: false,
  areSuggestionsLoading: false,
  suggestions: { data: [], responseFromServer: false },
  suggestionsError: null,
  didYouMean: [],
};

export function searchReducer(state = INITIAL_SEARCH_STATE, { type, payload }: Action): SearchState {
  switch (type) {
    case types.TOGGLE_SEARCH_MODAL_VISIBILITY: {
      const { visibility = true } = (payload ?? {}) as { visibility?: boolean };
      return { ...state, isModalVisible: visibility };
    }
    case types.GET_SEARCH_SUGGESTIONS_REQUEST:
      return { ...state, areSuggestionsLoading: true };
    case types.GET_SEARCH_SUGGESTIONS_SUCCESS: {
      const { data = [], responseFromServer } = payload as SuggestionsPayload;
      return {
        ...state,
        areSuggestionsLoading: false,
        suggestionsError: null,
        suggestions: { data, responseFromServer },
      };
    }
    case types.GET_SEARCH_SUGGESTIONS_FAILURE:
      return { ...state, areSuggestionsLoading: false, suggestionsError: payload };
    case types.GET_SEARCH_DIDYOUMEAN_SUCCESS:
      return { ...state, didYouMean: (payload as { res: SearchSuggestion[] }).res };
    default:
      return state;
  }
}
