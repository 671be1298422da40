import { toFailureText } from '@/catalog/requests/toFailureText';
import { ENABLE_DID_YOU_MEAN } from '@/platform/build';
import type { Operation } from '@/store/actions';

import * as actions from './actions';
import { fetchDidYouMeanFromSearch, fetchSearchSuggestions } from './requests';

/** What the last request asked for: answers to earlier ones come too late. */
let newestRequest: symbol | undefined;

const doGetSearchDidYouMean =
  (term: string): Operation =>
  async dispatch => {
    try {
      dispatch(actions.doGetSearchDidYouMeanSuccess(await fetchDidYouMeanFromSearch(term)));
    } catch {
      // The search does without corrections.
    }
  };

/** Fetches suggestions for what is being typed. It never fails to its caller. */
export const doGetSearchSuggestions =
  (term: string): Operation =>
  async (dispatch, getState) => {
    const request = Symbol(term);
    newestRequest = request;
    // Once suggestions were set in another way, nobody waits for these any more.
    const isAwaited = () => newestRequest === request && getState().search.areSuggestionsLoading;

    dispatch(actions.doGetSearchSuggestionsRequest());
    if (ENABLE_DID_YOU_MEAN) void dispatch(doGetSearchDidYouMean(term));
    try {
      const suggestions = await fetchSearchSuggestions(term);
      if (isAwaited()) dispatch(actions.doGetSearchSuggestionsSuccess(suggestions));
    } catch (error) {
      if (isAwaited()) dispatch(actions.doGetSearchSuggestionsFailure(toFailureText(error)));
    }
  };
