import { toFailure } from '@/api/errors/failure';
import { ENABLE_DID_YOU_MEAN } from '@/platform/build';
import type { Operation } from '@/store/actions';
import { getStore } from '@/store/getStore';

import { fetchDidYouMeanFromSearch, fetchSearchSuggestions } from './requests';
import * as slice from './slice';

/** Identifies the latest request. Answers to earlier ones are ignored. */
let newestRequest: symbol | undefined;

const doGetSearchDidYouMean =
  (term: string): Operation =>
  async dispatch => {
    try {
      dispatch(slice.doGetSearchDidYouMeanSuccess(await fetchDidYouMeanFromSearch(term)));
    } catch {
      // Corrections are optional.
    }
  };

/** Fetches suggestions for what is being typed. It never fails to its caller. */
export const doGetSearchSuggestions =
  (term: string): Operation =>
  async (dispatch, getState) => {
    const request = Symbol(term);
    newestRequest = request;
    // False when a newer request was sent, or the suggestions were set directly.
    const isAwaited = () => newestRequest === request && getState().search.areSuggestionsLoading;

    dispatch(slice.doGetSearchSuggestionsRequest());
    if (ENABLE_DID_YOU_MEAN) void dispatch(doGetSearchDidYouMean(term));
    try {
      const suggestions = await fetchSearchSuggestions(term);
      if (isAwaited()) dispatch(slice.doGetSearchSuggestionsSuccess(suggestions));
    } catch (error) {
      if (isAwaited()) dispatch(slice.doGetSearchSuggestionsFailure(toFailure(error)));
    }
  };

/** Milliseconds without typing after which suggestions are asked for. */
const DEBOUNCE = 300;

let timer: ReturnType<typeof setTimeout> | undefined;

export const cancelSuggestions = () => clearTimeout(timer);

export function requestSuggestions(term: string): void {
  cancelSuggestions();
  timer = setTimeout(() => void getStore().dispatch(doGetSearchSuggestions(term)), DEBOUNCE);
}
