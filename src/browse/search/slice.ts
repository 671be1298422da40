import type { Failure } from '@/api/errors/failure';
import { createAction, createReducer, on } from '@/store/slice';

import type { SearchSuggestion } from './requests';

/** The app's one search. It isn't kept between runs. */
type SearchState = {
  isModalVisible: boolean;
  areSuggestionsLoading: boolean;
  suggestions: {
    data: SearchSuggestion[];
    /** False when the list was not the platform's answer. */
    responseFromServer: boolean;
  };
  suggestionsError: Failure | null;
  didYouMean: SearchSuggestion[];
};

declare module '@/store/rootState' {
  interface RootState {
    search: SearchState;
  }
}

const INITIAL_SEARCH_STATE: SearchState = {
  isModalVisible: false,
  areSuggestionsLoading: false,
  suggestions: { data: [], responseFromServer: false },
  suggestionsError: null,
  didYouMean: [],
};

const setVisibility = createAction<boolean>('SEARCH/TOGGLE_SEARCH_MODAL_VISIBILITY');
/** Without a value the search opens. */
export const doToggleSearchModalVisibility = (isVisible = true) => setVisibility(isVisible);
export const doGetSearchSuggestionsRequest = createAction('SEARCH/GET_SEARCH_SUGGESTIONS_REQUEST');
export const doGetSearchSuggestionsFailure = createAction<Failure>('SEARCH/GET_SEARCH_SUGGESTIONS_FAILURE');
export const doGetSearchDidYouMeanSuccess = createAction<SearchSuggestion[]>(
  'SEARCH/GET_SEARCH_DIDYOUMEAN_SUCCESS',
);

const takeSuggestions = createAction<SearchState['suggestions']>('SEARCH/GET_SEARCH_SUGGESTIONS_SUCCESS');
export const doGetSearchSuggestionsSuccess = (data: SearchSuggestion[]) =>
  takeSuggestions({ data, responseFromServer: true });
/** Sets the suggestions without the platform; without any the default ones show. */
export const doSetSearchSuggestions = (data: SearchSuggestion[] = []) =>
  takeSuggestions({ data, responseFromServer: false });

export const searchReducer = createReducer(INITIAL_SEARCH_STATE, [
  on(setVisibility, (search, isModalVisible) => ({ ...search, isModalVisible })),
  on(doGetSearchSuggestionsRequest, search => ({ ...search, areSuggestionsLoading: true })),
  on(takeSuggestions, (search, suggestions) => ({
    ...search,
    areSuggestionsLoading: false,
    suggestionsError: null,
    suggestions,
  })),
  on(doGetSearchSuggestionsFailure, (search, suggestionsError) => ({
    ...search,
    areSuggestionsLoading: false,
    suggestionsError,
  })),
  on(doGetSearchDidYouMeanSuccess, (search, didYouMean) => ({ ...search, didYouMean })),
]);

/** All below take the `search` slice. */
export const getIsSearchModalVisible = (search: SearchState) => search.isModalVisible;
export const getSearchSuggestions = (search: SearchState) => search.suggestions;
export const getDidYouMean = (search: SearchState) => search.didYouMean;
