import { combineReducers } from 'redux';
import type { Reducer } from 'redux';

import type { Action } from '@/store/actions';

import type { ProductDetails } from '../model/types';
import type { SizeScaleMapping } from '../requests/products';
import * as types from './actions';

export type SizeScaleEntry = { isLoading: boolean; data?: SizeScaleMapping; error?: string };

/** What is kept of one product: when its details were last received, and what earlier versions stored with it. */
export type ProductMeta = { updatedAt?: number; pdpViewTimes?: unknown[] };

type ById<Value> = Record<number | string, Value>;

export type ProductsState = {
  /** "" after a request or a success. */
  errors: ById<string>;
  loadingById: ById<boolean>;
  byId: ById<ProductDetails>;
  meta: ById<ProductMeta>;
  /** Counted in US sizes everywhere, so a change of region leaves them. */
  sizeScaleById: ById<SizeScaleEntry>;
};

declare module '@/store/rootState' {
  interface RootState {
    products: ProductsState;
  }
}

export const INITIAL_PRODUCTS_STATE: ProductsState = {
  errors: {},
  loadingById: {},
  byId: {},
  meta: {},
  sizeScaleById: {},
};

type Payload = {
  productId: number;
  res: ProductDetails;
  sizeScaleRes: SizeScaleMapping;
  productIds: string[];
};

/** What an action makes of a product's value; without an entry it changes nothing. */
type Changes<Value> = Partial<Record<string, (value: Value | undefined, action: Action) => Value>>;

function makeReducer<Value>(changes: Changes<Value>, { clears = true } = {}): Reducer<ById<Value>, Action> {
  return (state = {}, action) => {
    const { productId, productIds } = (action.payload ?? {}) as Partial<Payload>;
    if (action.type === types.FORGET_PRODUCTS) {
      return Object.fromEntries(Object.entries(state).filter(([id]) => !productIds!.includes(id)));
    }
    if (action.type === types.CLEAR_PRODUCT_STORE) return clears ? {} : state;
    const change = changes[action.type];
    return change ? { ...state, [productId!]: change(state[productId!], action) } : state;
  };
}

export const productsReducer = combineReducers({
  errors: makeReducer<string>({
    [types.GET_PRODUCT_DETAILS_REQUEST]: () => '',
    [types.GET_PRODUCT_DETAILS_SUCCESS]: () => '',
    [types.GET_PRODUCT_DETAILS_FAILURE]: (_, { error }) => error as string,
  }),
  loadingById: makeReducer<boolean>({
    [types.GET_PRODUCT_DETAILS_REQUEST]: () => true,
    [types.GET_PRODUCT_DETAILS_SUCCESS]: () => false,
    [types.GET_PRODUCT_DETAILS_FAILURE]: () => false,
  }),
  byId: makeReducer<ProductDetails>({
    [types.GET_PRODUCT_DETAILS_SUCCESS]: (_, { payload }) => (payload as Payload).res,
  }),
  meta: makeReducer<ProductMeta>({
    [types.GET_PRODUCT_DETAILS_SUCCESS]: meta => ({ ...meta, updatedAt: Date.now() }),
  }),
  sizeScaleById: makeReducer<SizeScaleEntry>(
    {
      [types.GET_PRODUCT_SIZE_SCALE_REQUEST]: entry => ({ ...entry, isLoading: true }),
      [types.GET_PRODUCT_SIZE_SCALE_SUCCESS]: (_, { payload }) => ({
        isLoading: false,
        data: (payload as Payload).sizeScaleRes,
        error: '',
      }),
      [types.GET_PRODUCT_SIZE_SCALE_FAILURE]: (entry, { error }) => ({
        ...entry,
        isLoading: false,
        error: error as string,
      }),
    },
    { clears: false },
  ),
}) as Reducer<ProductsState, Action>;
