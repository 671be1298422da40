import type { Reducer } from 'redux';

import type { Action } from '@/store/actions';

export type CategoriesState = { meta: { updatedAt?: number } };

declare module '@/store/rootState' {
  interface RootState {
    categories: CategoriesState;
  }
}

export const INITIAL_CATEGORIES_STATE: CategoriesState = { meta: {} };

export const categoriesReducer: Reducer<CategoriesState, Action> = (state = INITIAL_CATEGORIES_STATE) => state;
