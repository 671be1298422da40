import type { Reducer } from 'redux';

import type { Action } from '@/store/actions';

export type SearchState = { isModalVisible: boolean };

declare module '@/store/rootState' {
  interface RootState {
    search: SearchState;
  }
}

export const INITIAL_SEARCH_STATE: SearchState = { isModalVisible: false };

export const searchReducer: Reducer<SearchState, Action> = (state = INITIAL_SEARCH_STATE) => state;
