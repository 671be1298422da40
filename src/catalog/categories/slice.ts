import { differenceInMinutes } from 'date-fns/differenceInMinutes';

import type { Failure } from '@/api/errors/failure';
import { list, maybe, number, orElse, record } from '@/api/shapes';
import type { Shape } from '@/api/shapes';
import { createAction, createReducer, on } from '@/store/slice';
import { stored, transient } from '@/store/stored';

import { FilterType } from '../model/enumerations';
import { doClearProductStore } from '../products/slice';
import { categoryShape } from '../requests/categories';
import type { Category } from '../requests/categories';
import type { SizeScale } from '../requests/products';

export type CategoryList = { byId: Record<number, Category>; result: Category[] };

export type CategoriesState = {
  /** Of the last request for categories. */
  error: Failure | null;
  isLoading: boolean;
  top: CategoryList;
  all: CategoryList;
  meta: {
    /** When either list was last received, in ms. */
    updatedAt?: number;
    isFetchingSizeScalesById: Record<number, boolean>;
  };
  /** The size scales of each category, for the filters of listings. Read once a start, because the shop changes them. */
  sizeScaleById: { data: Record<number, SizeScale[]>; isFetching?: boolean };
};

declare module '@/store/rootState' {
  interface RootState {
    categories: CategoriesState;
  }
}

const NO_CATEGORIES: CategoryList = { byId: {}, result: [] };

const INITIAL_CATEGORIES_STATE: CategoriesState = {
  error: null,
  isLoading: false,
  top: NO_CATEGORIES,
  all: NO_CATEGORIES,
  meta: { isFetchingSizeScalesById: {} },
  sizeScaleById: { data: {} },
};

export const doGetCategoriesRequest = createAction('CATEGORIES/GET_CATEGORIES_REQUEST');
export const doGetCategoriesSuccess = createAction<Category[]>('CATEGORIES/GET_CATEGORIES_SUCCESS');
export const doGetCategoriesFailure = createAction<Failure>('CATEGORIES/GET_CATEGORIES_FAILURE');

export const doGetCategoriesTopRequest = createAction('CATEGORIES/GET_CATEGORIES_TOP_REQUEST');
export const doGetCategoriesTopSuccess = createAction<Category[]>('CATEGORIES/GET_CATEGORIES_TOP_SUCCESS');
export const doGetCategoriesTopFailure = createAction<Failure>('CATEGORIES/GET_CATEGORIES_TOP_FAILURE');

export const doGetCategoriesSizeScalesRequest = createAction<number[]>(
  'CATEGORIES/GET_CATEGORIES_TOP_SIZESCALE_REQUEST',
);
export const doGetCategoriesSizeScalesSuccess = createAction<{ categoryId: number; res: SizeScale[] }>(
  'CATEGORIES/GET_CATEGORIES_TOP_SIZESCALE_SUCCESS',
);
export const doGetCategoriesSizeScalesFailure = createAction<{ categoryId: number; error: Failure }>(
  'CATEGORIES/GET_CATEGORIES_TOP_SIZESCALE_FAILURE',
);

const toCategoryList = (result: Category[]): CategoryList => ({
  byId: Object.fromEntries(result.map(category => [category.id, category])),
  result,
});

const storedList: Shape<CategoryList> = value =>
  toCategoryList(record({ result: list(categoryShape) })(value).result);

const storedCategories = stored(INITIAL_CATEGORIES_STATE, {
  error: transient,
  isLoading: transient,
  top: storedList,
  all: storedList,
  meta: record({ updatedAt: maybe(number), isFetchingSizeScalesById: orElse(transient, {}) }),
  sizeScaleById: transient,
});

/** Both lists share one timestamp, so if one is missing, both are fetched again. */
export const categoriesTransform: Shape<CategoriesState> = value => {
  const categories = storedCategories(value);
  const isWhole = categories.top.result.length > 0 && categories.all.result.length > 0;
  return isWhole ? categories : INITIAL_CATEGORIES_STATE;
};

const takeLists = (
  categories: CategoriesState,
  lists: Partial<Pick<CategoriesState, 'top' | 'all'>>,
): CategoriesState => ({
  ...categories,
  ...lists,
  isLoading: false,
  meta: { ...categories.meta, updatedAt: Date.now() },
});

const markFetching = (
  { meta }: CategoriesState,
  ids: number[],
  isFetching: boolean,
): CategoriesState['meta'] => ({
  ...meta,
  isFetchingSizeScalesById: {
    ...meta.isFetchingSizeScalesById,
    ...Object.fromEntries(ids.map(id => [id, isFetching])),
  },
});

export const categoriesReducer = createReducer(INITIAL_CATEGORIES_STATE, [
  on([doGetCategoriesRequest, doGetCategoriesTopRequest], categories => ({
    ...categories,
    error: null,
    isLoading: true,
  })),
  on(doGetCategoriesSuccess, (categories, list) => takeLists(categories, { all: toCategoryList(list) })),
  on(doGetCategoriesTopSuccess, (categories, list) => takeLists(categories, { top: toCategoryList(list) })),
  on([doGetCategoriesFailure, doGetCategoriesTopFailure], (categories, error) => ({
    ...categories,
    error,
    isLoading: false,
  })),
  on(doGetCategoriesSizeScalesRequest, (categories, ids) => ({
    ...categories,
    meta: markFetching(categories, ids, true),
    sizeScaleById: { ...categories.sizeScaleById, isFetching: true },
  })),
  on(doGetCategoriesSizeScalesSuccess, (categories, { categoryId, res }) => ({
    ...categories,
    meta: markFetching(categories, [categoryId], false),
    sizeScaleById: { data: { ...categories.sizeScaleById.data, [categoryId]: res }, isFetching: false },
  })),
  on(doGetCategoriesSizeScalesFailure, (categories, { categoryId }) => {
    const { [categoryId]: _failed, ...data } = categories.sizeScaleById.data;
    return {
      ...categories,
      meta: markFetching(categories, [categoryId], false),
      sizeScaleById: { data, isFetching: false },
    };
  }),
  // The lists belong to the old region, so the next start fetches them again.
  on(doClearProductStore, categories => ({
    ...categories,
    meta: { ...categories.meta, updatedAt: undefined },
  })),
]);

const MINUTES_FRESH = 5;

/** All below take the `categories` slice. */
export const getTopCategories = (categories: CategoriesState) => categories.top;
export const getAllCategories = (categories: CategoriesState) => categories.all;

export const getCategoriesSizeScaleByIdData = (
  categories: CategoriesState,
): Partial<Record<number, SizeScale[]>> => categories.sizeScaleById.data;

/** What is read of a listing's facet group here. */
export type SizeFacetGroup = { type: number; dynamic?: number };

/** The categories whose sizes are in a listing's filter, and whose scales haven't been fetched yet. */
export function getCategoriesWithoutSizeScale(
  categories: CategoriesState,
  facetGroups: readonly SizeFacetGroup[],
): number[] {
  const known = getCategoriesSizeScaleByIdData(categories);
  return facetGroups
    .filter(({ type, dynamic }) => type === FilterType['Sizes By Category'] && !known[dynamic!])
    .map(({ dynamic }) => dynamic!);
}

/** Both lists share one timestamp. It lies in the future if the phone's clock was ahead. */
export const shouldUpdateCategories = ({ meta: { updatedAt } }: CategoriesState): boolean =>
  !updatedAt || Math.abs(differenceInMinutes(Date.now(), updatedAt)) >= MINUTES_FRESH;
