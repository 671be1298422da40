/*
 * Lets apps ask what a search means, how it could go on and how it might be corrected. A missing
 * parameter counts as empty text, which yields no resources and empty lists.
 */
import type { Router } from '../../router.ts';
import { intentOf } from './intent.ts';
import { correctionsOf, suggestionsFor } from './suggestions.ts';

export const registerSearch = (router: Router): void => {
  router.get('/commerce/v1/search/intent', ({ query }) => intentOf(query.get('searchTerms') ?? ''));
  router.get('/commerce/v1/search/suggestions', ({ query }) => suggestionsFor(query.get('query') ?? ''));
  router.get('/commerce/v1/search/didyoumean', ({ query }) => correctionsOf(query.get('searchTerms') ?? ''));
};
