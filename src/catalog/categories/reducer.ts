import { combineReducers } from 'redux';
import type { Reducer } from 'redux';

import type { Action } from '@/store/actions';

import { CLEAR_PRODUCT_STORE } from '../products/actions';
import type { Category } from '../requests/categories';
import type { SizeScale } from '../requests/products';
import * as types from './actions';
import type { SizeScalesOfCategory } from './actions';

export type CategoryList = { byId: Record<number, Category>; result: Category[] };

export type CategoriesState = {
  /** The text of the last request's failure. */
  error: unknown;
  isLoading: boolean;
  top: CategoryList;
  all: CategoryList;
  meta: {
    /** When either list was last received, in ms. */
    updatedAt?: number;
    isFetchingSizeScalesById: Record<number, boolean>;
  };
  /** How the sizes of a category read, for the filters of listings. */
  sizeScaleById: { data: Record<number, SizeScale[]>; isFetching?: boolean };
};

declare module '@/store/rootState' {
  interface RootState {
    categories: CategoriesState;
  }
}

const NO_CATEGORIES: CategoryList = { byId: {}, result: [] };

export const INITIAL_CATEGORIES_STATE: CategoriesState = {
  error: null,
  isLoading: false,
  top: NO_CATEGORIES,
  all: NO_CATEGORIES,
  meta: { isFetchingSizeScalesById: {} },
  sizeScaleById: { data: {} },
};

const isRequest = (type: string) =>
  type === types.GET_CATEGORIES_REQUEST || type === types.GET_CATEGORIES_TOP_REQUEST;
const isSuccess = (type: string) =>
  type === types.GET_CATEGORIES_SUCCESS || type === types.GET_CATEGORIES_TOP_SUCCESS;
const isFailure = (type: string) =>
  type === types.GET_CATEGORIES_FAILURE || type === types.GET_CATEGORIES_TOP_FAILURE;

function errorReducer(state: unknown = null, action: Action): unknown {
  if (isRequest(action.type)) return null;
  return isFailure(action.type) ? action.error : state;
}

function isLoadingReducer(state = false, { type }: Action): boolean {
  if (isRequest(type)) return true;
  return isSuccess(type) || isFailure(type) ? false : state;
}

const makeListReducer =
  (successType: string) =>
  (state = NO_CATEGORIES, { type, payload }: Action): CategoryList => {
    if (type !== successType) return state;
    const result = payload as Category[];
    return { byId: Object.fromEntries(result.map(category => [category.id, category])), result };
  };

function metaReducer(
  state = INITIAL_CATEGORIES_STATE.meta,
  { type, payload }: Action,
): CategoriesState['meta'] {
  const markFetching = (ids: number[], isFetching: boolean) => ({
    ...state,
    isFetchingSizeScalesById: {
      ...state.isFetchingSizeScalesById,
      ...Object.fromEntries(ids.map(id => [id, isFetching])),
    },
  });

  switch (type) {
    case types.GET_CATEGORIES_SUCCESS:
    case types.GET_CATEGORIES_TOP_SUCCESS:
      return { ...state, updatedAt: Date.now() };
    case types.GET_SIZE_SCALES_REQUEST:
      return markFetching((payload as { categoryIds: number[] }).categoryIds, true);
    case types.GET_SIZE_SCALES_SUCCESS:
    case types.GET_SIZE_SCALES_FAILURE:
      return markFetching([(payload as SizeScalesOfCategory).categoryId], false);
    case CLEAR_PRODUCT_STORE:
      // The lists are those of the region that is being left: the next start asks anew.
      return { ...state, updatedAt: undefined };
    default:
      return state;
  }
}

function sizeScaleReducer(
  state = INITIAL_CATEGORIES_STATE.sizeScaleById,
  { type, payload }: Action,
): CategoriesState['sizeScaleById'] {
  switch (type) {
    case types.GET_SIZE_SCALES_REQUEST:
      return { ...state, isFetching: true };
    case types.GET_SIZE_SCALES_SUCCESS: {
      const { categoryId, res } = payload as SizeScalesOfCategory;
      return { data: { ...state.data, [categoryId]: res }, isFetching: false };
    }
    case types.GET_SIZE_SCALES_FAILURE: {
      const { [(payload as SizeScalesOfCategory).categoryId]: _failed, ...data } = state.data;
      return { data, isFetching: false };
    }
    default:
      return state;
  }
}

export const categoriesReducer = combineReducers({
  error: errorReducer,
  isLoading: isLoadingReducer,
  top: makeListReducer(types.GET_CATEGORIES_TOP_SUCCESS),
  all: makeListReducer(types.GET_CATEGORIES_SUCCESS),
  meta: metaReducer,
  sizeScaleById: sizeScaleReducer,
}) as Reducer<CategoriesState, Action>;
