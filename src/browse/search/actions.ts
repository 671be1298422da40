import type { Action } from '@/store/actions';

import type { SearchSuggestion } from './types';

export const TOGGLE_SEARCH_MODAL_VISIBILITY = 'SEARCH/TOGGLE_SEARCH_MODAL_VISIBILITY';
export const GET_SEARCH_SUGGESTIONS_REQUEST = 'SEARCH/GET_SEARCH_SUGGESTIONS_REQUEST';
export const GET_SEARCH_SUGGESTIONS_SUCCESS = 'SEARCH/GET_SEARCH_SUGGESTIONS_SUCCESS';
export const GET_SEARCH_SUGGESTIONS_FAILURE = 'SEARCH/GET_SEARCH_SUGGESTIONS_FAILURE';
export const GET_SEARCH_DIDYOUMEAN_SUCCESS = 'SEARCH/GET_SEARCH_DIDYOUMEAN_SUCCESS';

export type SuggestionsPayload = { data?: SearchSuggestion[]; responseFromServer: boolean };

/** Without a value the search opens. */
export const doToggleSearchModalVisibility = (visibility?: boolean): Action => ({
  type: TOGGLE_SEARCH_MODAL_VISIBILITY,
  payload: { visibility },
});

export const doGetSearchSuggestionsRequest = (): Action => ({ type: GET_SEARCH_SUGGESTIONS_REQUEST });

export const doGetSearchSuggestionsSuccess = (data: SearchSuggestion[]): Action<SuggestionsPayload> => ({
  type: GET_SEARCH_SUGGESTIONS_SUCCESS,
  payload: { data, responseFromServer: true },
});

/** Sets the suggestions without the platform; without any the default ones show. */
export const doSetSearchSuggestions = (data?: SearchSuggestion[]): Action<SuggestionsPayload> => ({
  type: GET_SEARCH_SUGGESTIONS_SUCCESS,
  payload: { data, responseFromServer: false },
});

export const doGetSearchSuggestionsFailure = (error: unknown): Action => ({
  type: GET_SEARCH_SUGGESTIONS_FAILURE,
  payload: error,
});

export const doGetSearchDidYouMeanSuccess = (res: SearchSuggestion[]): Action => ({
  type: GET_SEARCH_DIDYOUMEAN_SUCCESS,
  payload: { res },
});
