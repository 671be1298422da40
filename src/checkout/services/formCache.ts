import type { Reducer } from 'redux';

import type { Action } from '@/store/actions';

export type FormCacheState = Record<string, unknown>;

declare module '@/store/rootState' {
  interface RootState {
    formCache: FormCacheState;
  }
}

export const INITIAL_FORM_CACHE_STATE: FormCacheState = {};

export const formCacheReducer: Reducer<FormCacheState, Action> = (state = INITIAL_FORM_CACHE_STATE) => state;
