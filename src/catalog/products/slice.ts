import { createSelector } from 'reselect';

import type { Failure } from '@/api/errors/failure';
import { maybe, number, orElse, record, recordOf } from '@/api/shapes';
import { getCatalogRegion } from '@/localization/locale';
import { saysGone } from '@/platform/http';
import { createAction, createReducer, on } from '@/store/slice';
import { stored, transient } from '@/store/stored';
import { toPastTime } from '@/utils/toPastTime';

import { productDetailsShape } from '../model/shapes';
import type { ProductDetails } from '../model/types';
import { sizeScaleMappingShape } from '../requests/products';
import type { SizeScaleMapping } from '../requests/products';

export type SizeScaleEntry = { isLoading: boolean; data?: SizeScaleMapping; error?: Failure | '' };

/** When the product's details were last received, and what earlier versions stored with it. */
type ProductMeta = { updatedAt?: number; pdpViewTimes?: unknown[] };

type ById<Value> = Record<number | string, Value>;

export type ProductsState = {
  /** The region that the details are from, or "". */
  region: string;
  /** "" after a success, and mostly during a request. */
  errors: ById<Failure | ''>;
  loadingById: ById<boolean>;
  byId: ById<ProductDetails>;
  meta: ById<ProductMeta>;
  /** Always in US sizes, so they are kept when the region changes. */
  sizeScaleById: ById<SizeScaleEntry>;
};

declare module '@/store/rootState' {
  interface RootState {
    products: ProductsState;
  }
}

export const INITIAL_PRODUCTS_STATE: ProductsState = {
  region: '',
  errors: {},
  loadingById: {},
  byId: {},
  meta: {},
  sizeScaleById: {},
};

/** Scales that were still loading are dropped, because they would never be fetched again. */
const storedSizeScale = record({
  isLoading: orElse(transient, false),
  data: maybe(sizeScaleMappingShape),
  error: maybe(transient),
});

export const productsTransform = stored(INITIAL_PRODUCTS_STATE, {
  errors: transient,
  loadingById: transient,
  byId: recordOf(productDetailsShape),
  meta: recordOf(record({ updatedAt: maybe(number) })),
  sizeScaleById: recordOf(storedSizeScale),
});

type FailurePayload = { productId: number; error: Failure };

export const doGetProductDetailsRequest = createAction<number>('PRODUCTS/GET_PRODUCT_DETAILS_REQUEST');
export const doGetProductDetailsSuccess = createAction<{ productId: number; res: ProductDetails }>(
  'PRODUCTS/GET_PRODUCT_DETAILS_SUCCESS',
);
export const doGetProductDetailsFailure = createAction<FailurePayload>(
  'PRODUCTS/GET_PRODUCT_DETAILS_FAILURE',
);
export const doGetProductSizeScaleRequest = createAction<number>('PRODUCTS/GET_PRODUCT_SIZE_SCALE_REQUEST');
export const doGetProductSizeScaleSuccess = createAction<{
  productId: number;
  sizeScaleRes: SizeScaleMapping;
}>('PRODUCTS/GET_PRODUCT_SIZE_SCALE_SUCCESS');
export const doGetProductSizeScaleFailure = createAction<FailurePayload>(
  'PRODUCTS/GET_PRODUCT_SIZE_SCALE_FAILURE',
);
/** Drops everything that is kept of these products. */
export const doForgetProducts = createAction<string[]>('PRODUCTS/FORGET_PRODUCTS');
/** Clears all products when the region or language changes, because their prices and texts depend on both. */
export const doClearProductStore = createAction('PRODUCTS/CLEAR_PRODUCT_STORE');

const without = <Value>(map: ById<Value>, ids: readonly string[]): ById<Value> =>
  Object.fromEntries(Object.entries(map).filter(([id]) => !ids.includes(id)));

/** The platform has said that there is no such product. */
const isUnknown = (failure?: Failure | ''): boolean => !!failure && saysGone(failure.status);

/** What is gone stays so until it is found again. */
const noteFailure = ({ errors }: ProductsState, id: number, failure: Failure | '') =>
  isUnknown(errors[id]) ? errors : { ...errors, [id]: failure };

export const productsReducer = createReducer(INITIAL_PRODUCTS_STATE, [
  on(doGetProductDetailsRequest, (products, id) => ({
    ...products,
    errors: noteFailure(products, id, ''),
    loadingById: { ...products.loadingById, [id]: true },
  })),
  on(doGetProductDetailsSuccess, (products, { productId: id, res }) => ({
    ...products,
    region: getCatalogRegion(),
    errors: { ...products.errors, [id]: '' },
    loadingById: { ...products.loadingById, [id]: false },
    byId: { ...products.byId, [id]: res },
    meta: { ...products.meta, [id]: { ...products.meta[id], updatedAt: Date.now() } },
  })),
  on(doGetProductDetailsFailure, (products, { productId: id, error }) => ({
    ...products,
    errors: noteFailure(products, id, error),
    loadingById: { ...products.loadingById, [id]: false },
    ...(isUnknown(error) && {
      byId: without(products.byId, [String(id)]),
      meta: without(products.meta, [String(id)]),
    }),
  })),
  on(doGetProductSizeScaleRequest, ({ sizeScaleById, ...products }, id) => ({
    ...products,
    sizeScaleById: { ...sizeScaleById, [id]: { ...sizeScaleById[id], isLoading: true } },
  })),
  on(doGetProductSizeScaleSuccess, ({ sizeScaleById, ...products }, { productId: id, sizeScaleRes }) => ({
    ...products,
    sizeScaleById: { ...sizeScaleById, [id]: { isLoading: false, data: sizeScaleRes, error: '' } },
  })),
  on(doGetProductSizeScaleFailure, ({ sizeScaleById, ...products }, { productId: id, error }) => ({
    ...products,
    sizeScaleById: { ...sizeScaleById, [id]: { ...sizeScaleById[id], isLoading: false, error } },
  })),
  on(doForgetProducts, (products, ids) => ({
    ...products,
    errors: without(products.errors, ids),
    loadingById: without(products.loadingById, ids),
    byId: without(products.byId, ids),
    meta: without(products.meta, ids),
    sizeScaleById: without(products.sizeScaleById, ids),
  })),
  on(doClearProductStore, ({ sizeScaleById }) => ({ ...INITIAL_PRODUCTS_STATE, sizeScaleById })),
]);

type Id = number | undefined;

/** One product as screens read it. */
export type TotalProductState = {
  product?: ProductDetails;
  isLoading: boolean;
  /** Of the last fetch: "" unless it has failed, nothing before the first. */
  errorMessage?: string;
  isUnknown: boolean;
  meta?: ProductMeta;
  sizeScale?: SizeScaleEntry;
};

const find = <Value>(map: ById<Value>, id: Id | string): Value | undefined => (id ? map[id] : undefined);

/** All below take the `products` slice. */
export const getProductById = ({ byId }: ProductsState, id: Id) => find(byId, id);
export const getIsProductLoading = ({ loadingById }: ProductsState, id: Id) => find(loadingById, id) === true;

export const getIsAnyProductLoading = createSelector(
  [({ loadingById }: ProductsState) => loadingById],
  loadingById => Object.values(loadingById).some(Boolean),
);

export const getProductSizeScaleByProductId = ({ sizeScaleById }: ProductsState, id: Id) =>
  find(sizeScaleById, id);

/** Returns the same object until something about the product changes. */
export const getTotalProductState: (products: ProductsState, id: Id) => TotalProductState = createSelector(
  [
    getProductById,
    getIsProductLoading,
    ({ errors }: ProductsState, id: Id) => (id ? errors[id] : ''),
    ({ meta }: ProductsState, id: Id) => find(meta, id),
    getProductSizeScaleByProductId,
  ],
  (product, isLoading, failure, meta, sizeScale) => ({
    product,
    isLoading,
    errorMessage: failure && failure.message,
    isUnknown: isUnknown(failure),
    meta,
    sizeScale,
  }),
);

const AN_HOUR = 3600_000;

const getTimeOfDetails = ({ meta }: ProductsState, id: Id | string) =>
  toPastTime(find(meta, id)?.updatedAt ?? 0);

/** Its price or stock may have changed since. */
export const getIsProductOld = (products: ProductsState, id: Id): boolean =>
  !!getProductById(products, id) && Date.now() - getTimeOfDetails(products, id) > AN_HOUR;

/** Limits the stored state, which is written completely at every change: one product takes about 25 kB. */
const MOST_KEPT = 25;

/** The ids of the oldest products beyond the limit that are not needed any more. */
export function getProductIdsToForget(products: ProductsState, neededIds: readonly number[]): string[] {
  const needed = new Set(neededIds.map(String));
  return Object.keys(products.byId)
    .sort((a, b) => getTimeOfDetails(products, b) - getTimeOfDetails(products, a))
    .slice(MOST_KEPT)
    .filter(id => !needed.has(id));
}
