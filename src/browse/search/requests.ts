import { constants } from '@/api/constants';
import { getFromPlatform } from '@/catalog/requests/getFromPlatform';

import { getListingOrProductParams, isValidListingParams, isValidProductParams } from './intent';
import type { ProductAnswer, SearchFetchParams, SearchIntentResponse, SearchSuggestion } from './types';

const { search } = constants.url_paths;

export const fetchKeysFromSearch = (searchTerms: string) =>
  getFromPlatform<SearchIntentResponse>('fetchKeysFromSearch', search.intent, { params: { searchTerms } });

export const fetchSearchSuggestions = (query: string) =>
  getFromPlatform<SearchSuggestion[]>('fetchSearchSuggestions', search.suggestions, { params: { query } });

export const fetchDidYouMeanFromSearch = (searchTerms: string) =>
  getFromPlatform<SearchSuggestion[]>('fetchDidYouMeanFromSearch', search.didYouMean, {
    params: { searchTerms },
  });

/** What a search for this term opens. */
export async function fetchListingParamsForSearch(term: string): Promise<SearchFetchParams | ProductAnswer> {
  const params = getListingOrProductParams(await fetchKeysFromSearch(term));
  if (isValidListingParams(params) || isValidProductParams(params)) return params;
  throw new Error(`No valid listingParams found for "${term}"`);
}
