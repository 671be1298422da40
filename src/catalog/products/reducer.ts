import type { Reducer } from 'redux';

import type { Action } from '@/store/actions';

export type ProductsState = { byId: object; meta: Record<string, { pdpViewTimes?: unknown[] }>; sizeScaleById: object; errors: object; loadingById: object };

declare module '@/store/rootState' {
  interface RootState {
    products: ProductsState;
  }
}

export const INITIAL_PRODUCTS_STATE: ProductsState = { byId: {}, meta: {}, sizeScaleById: {}, errors: {}, loadingById: {} };

export const productsReducer: Reducer<ProductsState, Action> = (state = INITIAL_PRODUCTS_STATE) => state;
