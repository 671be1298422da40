import { constants } from '@/api/constants';
import { request } from '@/api/request';
import { list, maybe, number, record, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';

const { search } = constants.url_paths;

/** How the platform interprets a search term. `typeRequest` is a `TYPE_REQUEST`, `typeFilter` a `TYPE_FILTER`. */
const intentShape = record({
  typeRequest: number,
  resources: list(record({ typeFilter: number, values: list(record({ value: text, slug: maybe(text) })) })),
});
export type SearchIntentResponse = ValueOf<typeof intentShape>;

export const fetchKeysFromSearch = (searchTerms: string) =>
  request({ name: 'fetchKeysFromSearch', path: search.intent, query: { searchTerms }, answer: intentShape });

/** Its `resourceId` tells corrections apart. */
const suggestionShape = record({ suggestion: text, resourceId: maybe(text) });
export type SearchSuggestion = ValueOf<typeof suggestionShape>;

export const fetchSearchSuggestions = (query: string) =>
  request({
    name: 'fetchSearchSuggestions',
    path: search.suggestions,
    query: { query },
    answer: list(suggestionShape),
  });

export const fetchDidYouMeanFromSearch = (searchTerms: string) =>
  request({
    name: 'fetchDidYouMeanFromSearch',
    path: search.didYouMean,
    query: { searchTerms },
    answer: list(suggestionShape),
  });
