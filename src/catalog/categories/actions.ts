import type { Action } from '@/store/actions';

import type { Category } from '../requests/categories';
import type { SizeScale } from '../requests/products';

export const GET_CATEGORIES_REQUEST = 'CATEGORIES/GET_CATEGORIES_REQUEST';
export const GET_CATEGORIES_SUCCESS = 'CATEGORIES/GET_CATEGORIES_SUCCESS';
export const GET_CATEGORIES_FAILURE = 'CATEGORIES/GET_CATEGORIES_FAILURE';
export const GET_CATEGORIES_TOP_REQUEST = 'CATEGORIES/GET_CATEGORIES_TOP_REQUEST';
export const GET_CATEGORIES_TOP_SUCCESS = 'CATEGORIES/GET_CATEGORIES_TOP_SUCCESS';
export const GET_CATEGORIES_TOP_FAILURE = 'CATEGORIES/GET_CATEGORIES_TOP_FAILURE';
export const GET_SIZE_SCALES_REQUEST = 'CATEGORIES/GET_CATEGORIES_TOP_SIZESCALE_REQUEST';
export const GET_SIZE_SCALES_SUCCESS = 'CATEGORIES/GET_CATEGORIES_TOP_SIZESCALE_SUCCESS';
export const GET_SIZE_SCALES_FAILURE = 'CATEGORIES/GET_CATEGORIES_TOP_SIZESCALE_FAILURE';

export const doGetCategoriesRequest = (): Action => ({ type: GET_CATEGORIES_REQUEST });
export const doGetCategoriesSuccess = (payload: Category[]): Action => ({
  type: GET_CATEGORIES_SUCCESS,
  payload,
});
export const doGetCategoriesFailure = (error: unknown): Action => ({ type: GET_CATEGORIES_FAILURE, error });

export const doGetCategoriesTopRequest = (): Action => ({ type: GET_CATEGORIES_TOP_REQUEST });
export const doGetCategoriesTopSuccess = (payload: Category[]): Action => ({
  type: GET_CATEGORIES_TOP_SUCCESS,
  payload,
});
export const doGetCategoriesTopFailure = (error: unknown): Action => ({
  type: GET_CATEGORIES_TOP_FAILURE,
  error,
});

export type SizeScalesOfCategory = { categoryId: number; res: SizeScale[] };

export const doGetCategoriesSizeScalesRequest = (categoryIds: number[]): Action => ({
  type: GET_SIZE_SCALES_REQUEST,
  payload: { categoryIds },
});
export const doGetCategoriesSizeScalesSuccess = (payload: SizeScalesOfCategory): Action => ({
  type: GET_SIZE_SCALES_SUCCESS,
  payload,
});
export const doGetCategoriesSizeScalesFailure = (payload: {
  categoryId: number;
  error: unknown;
}): Action => ({
  type: GET_SIZE_SCALES_FAILURE,
  payload,
});
