import { openApp } from '@/testing/openApp';
import type { Answers } from '@/testing/openApp';

import { getListingOrProductParams, TYPE_FILTER, TYPE_REQUEST } from './intent';
import { doGetSearchSuggestions } from './operations';
import { doSetSearchSuggestions, doToggleSearchModalVisibility } from './slice';
import { fetchListingParamsForSearch } from './useProductSearchParams';

const resource = (typeFilter: TYPE_FILTER, ...values: [value: string, slug?: string][]) => ({
  typeFilter,
  values: values.map(([value, slug]) => ({ value, slug })),
});
const { GENDER, BRANDS, CATEGORIES, TEXT, PRODUCTID } = TYPE_FILTER;

test.each([
  ['nothing in particular', [], { slugsUrl: '', queryParams: {} }],
  [
    'a brand and a gender, in the order of a path',
    [resource(BRANDS, ['1', 'nike']), resource(GENDER, ['1', 'men'])],
    { slugsUrl: 'men/nike', queryParams: {} },
  ],
  [
    'two brands, which no path can name',
    [resource(BRANDS, ['1', 'nike'], ['2', 'puma']), resource(TEXT, ['high'])],
    { slugsUrl: '', queryParams: { brands: '1|2', query: 'high' } },
  ],
  [
    'a second gender and a category without a slug',
    [resource(GENDER, ['1', 'men']), resource(GENDER, ['0', 'women']), resource(CATEGORIES, ['7'])],
    { slugsUrl: 'men', queryParams: { gender: '0', categories: '7' } },
  ],
  [
    'a kind that nobody knows',
    [resource(77 as TYPE_FILTER, ['x'])],
    { slugsUrl: '', queryParams: { '': 'x' } },
  ],
])('a term that means %s', (_, resources, expected) => {
  expect(getListingOrProductParams({ typeRequest: TYPE_REQUEST.LISTING, resources })).toEqual(expected);
});

test('a term can name a product; one that names none, or leads elsewhere, has no result', async () => {
  const product = resource(PRODUCTID, [''], ['17']);
  expect(getListingOrProductParams({ typeRequest: TYPE_REQUEST.PRODUCT, resources: [product] })).toEqual({
    productId: '17',
  });
  const unusable = [
    { typeRequest: TYPE_REQUEST.PRODUCT, resources: [resource(PRODUCTID, [''])] },
    { typeRequest: TYPE_REQUEST.REDIRECT, resources: [] },
    { typeRequest: 9, resources: [] },
  ];
  for (const body of unusable) {
    openApp({ 'GET /commerce/v1/search/intent': { body } });
    await expect(fetchListingParamsForSearch('a "b"')).rejects.toThrow(
      'No valid listingParams found for "a "b""',
    );
  }
});

describe('suggestions', () => {
  const PATH = 'GET /commerce/v1/search/suggestions';

  /** A platform that answers when it is told to, in any order. */
  function openSearch() {
    const waiting: ((suggestion: string) => void)[] = [];
    const answers: Answers = {
      [PATH]: () => new Promise(resolve => waiting.push(suggestion => resolve({ body: [{ suggestion }] }))),
    };
    const { store, getState } = openApp(answers);
    const ask = async (term: string) => {
      const count = waiting.length;
      const end = store.dispatch(doGetSearchSuggestions(term));
      while (waiting.length === count) await new Promise(setImmediate);
      return async (suggestion: string) => {
        waiting[count]!(suggestion);
        await end;
      };
    };
    return { answers, store, ask, getSearch: () => getState().search };
  }

  test('an answer to an earlier text never takes the place of a newer one', async () => {
    const { ask, getSearch } = openSearch();
    const [answerFirst, answerSecond] = [await ask('jor'), await ask('jord')];
    await answerSecond('Jordan 1');
    await answerFirst('Jorts');
    expect(getSearch()).toMatchObject({
      areSuggestionsLoading: false,
      suggestions: { data: [{ suggestion: 'Jordan 1' }], responseFromServer: true },
    });
  });

  test('an answer that comes when the text is short again is dropped', async () => {
    const { ask, store, getSearch } = openSearch();
    const answer = await ask('jor');
    store.dispatch(doSetSearchSuggestions());
    await answer('Jorts');
    expect(getSearch().suggestions).toEqual({ data: [], responseFromServer: false });
  });

  test('a failure is kept until the next answer', async () => {
    const { ask, answers, store, getSearch } = openSearch();
    const { [PATH]: slowAnswer } = answers;
    answers[PATH] = { status: 201, body: { status: 'Error' } };
    await store.dispatch(doGetSearchSuggestions('dunk'));
    expect(getSearch().suggestionsError).toBeTruthy();
    answers[PATH] = slowAnswer!;
    await (
      await ask('dunk low')
    )('Dunk Low');
    expect(getSearch().suggestionsError).toBeNull();
  });
});

test('the search opens without being told so, and closes when told', () => {
  const { store, getState } = openApp();
  const toggle = (...value: [boolean?]) => {
    store.dispatch(doToggleSearchModalVisibility(...value));
    return getState().search.isModalVisible;
  };
  expect([toggle(), toggle(false), toggle(true)]).toEqual([true, false, true]);
});
