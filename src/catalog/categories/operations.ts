import { toFailure } from '@/api/errors/failure';
import type { Failure } from '@/api/errors/failure';
import { querifyApiCall } from '@/api/queryClient';
import type { Action, Operation } from '@/store/actions';

import { fetchCategories, fetchCategoriesTop } from '../requests/categories';
import type { Category } from '../requests/categories';
import { fetchListingsSizeScale } from '../requests/products';
import * as slice from './slice';

type Refresh = {
  queryKey: string;
  queryFn: () => Promise<Category[]>;
  request: () => Action;
  success: (categories: Category[]) => Action;
  failure: (error: Failure) => Action;
};

/** The operation never throws. After a failure the previous list is kept. */
const createRefresh =
  ({ queryKey, queryFn, request, success, failure }: Refresh) =>
  (): Operation =>
  async (dispatch, getState) => {
    if (!slice.shouldUpdateCategories(getState().categories)) return;
    dispatch(request());
    try {
      dispatch(success(await querifyApiCall({ queryKey, queryFn })));
    } catch (error) {
      dispatch(failure(toFailure(error)));
    }
  };

export const doGetCategories = createRefresh({
  queryKey: 'fetch-categories',
  queryFn: fetchCategories,
  request: slice.doGetCategoriesRequest,
  success: slice.doGetCategoriesSuccess,
  failure: slice.doGetCategoriesFailure,
});

export const doGetCategoriesTop = createRefresh({
  queryKey: 'fetch-categories-top',
  queryFn: fetchCategoriesTop,
  request: slice.doGetCategoriesTopRequest,
  success: slice.doGetCategoriesTopSuccess,
  failure: slice.doGetCategoriesTopFailure,
});

/** Fetches both lists, unless they are fresh. */
export const doRefreshCategories = (): Operation => async dispatch => {
  await Promise.all([dispatch(doGetCategoriesTop()), dispatch(doGetCategories())]);
};

/** Starts one request for each category, and doesn't wait for them. */
export const doGetCategoriesSizeScales =
  (categoryIds: number[]): Operation =>
  async dispatch => {
    const fetchOne = async (categoryId: number) => {
      try {
        const res = await querifyApiCall({
          queryKey: `fetch-${categoryId}-listings-size-scale`,
          queryFn: () => fetchListingsSizeScale(categoryId),
        });
        dispatch(slice.doGetCategoriesSizeScalesSuccess({ res, categoryId }));
      } catch (error) {
        dispatch(slice.doGetCategoriesSizeScalesFailure({ error: toFailure(error), categoryId }));
      }
    };
    dispatch(slice.doGetCategoriesSizeScalesRequest(categoryIds));
    categoryIds.forEach(id => void fetchOne(id));
  };
