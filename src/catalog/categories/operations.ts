import { querifyApiCall } from '@/api/queryClient';
import type { Action, Operation } from '@/store/actions';

import { fetchCategories, fetchCategoriesTop } from '../requests/categories';
import type { Category } from '../requests/categories';
import { fetchListingsSizeScale } from '../requests/products';
import { toFailureText } from '../requests/toFailureText';
import * as actions from './actions';
import { shouldUpdateCategories } from './selectors';

type Refresh = {
  queryKey: string;
  queryFn: () => Promise<Category[]>;
  request: () => Action;
  success: (categories: Category[]) => Action;
  failure: (error: unknown) => Action;
};

/** Never fails to its caller: the last list that was received stays. */
const makeRefresh =
  ({ queryKey, queryFn, request, success, failure }: Refresh) =>
  (): Operation =>
  async (dispatch, getState) => {
    if (!shouldUpdateCategories(getState().categories)) return;
    dispatch(request());
    try {
      dispatch(success(await querifyApiCall({ queryKey, queryFn })));
    } catch (error) {
      dispatch(failure(toFailureText(error)));
    }
  };

export const doGetCategories = makeRefresh({
  queryKey: 'fetch-categories',
  queryFn: fetchCategories,
  request: actions.doGetCategoriesRequest,
  success: actions.doGetCategoriesSuccess,
  failure: actions.doGetCategoriesFailure,
});

export const doGetCategoriesTop = makeRefresh({
  queryKey: 'fetch-categories-top',
  queryFn: fetchCategoriesTop,
  request: actions.doGetCategoriesTopRequest,
  success: actions.doGetCategoriesTopSuccess,
  failure: actions.doGetCategoriesTopFailure,
});

/** Starts a request for each category; they end by themselves. */
export const doGetCategoriesSizeScales =
  (categoryIds: number[]): Operation =>
  async dispatch => {
    const fetchOne = async (categoryId: number) => {
      try {
        const res = await querifyApiCall({
          queryKey: `fetch-${categoryId}-listings-size-scale`,
          queryFn: () => fetchListingsSizeScale(categoryId),
        });
        dispatch(actions.doGetCategoriesSizeScalesSuccess({ res, categoryId }));
      } catch (error) {
        dispatch(actions.doGetCategoriesSizeScalesFailure({ error: toFailureText(error), categoryId }));
      }
    };
    dispatch(actions.doGetCategoriesSizeScalesRequest(categoryIds));
    categoryIds.forEach(id => void fetchOne(id));
  };
