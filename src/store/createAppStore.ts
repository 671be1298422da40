import { applyMiddleware, compose, legacy_createStore as createStore } from 'redux';
import type { Reducer, StoreEnhancer } from 'redux';
import { thunk } from 'redux-thunk';

import type { Action } from './actions';
import { appStateEnhancer } from './appState';
import type { AppStore } from './getStore';
import { withKeptState } from './persistence/persistor';
import type { RootState } from './rootState';

/** Reduces the actions of a batch one after another, those of nested batches in their place. */
export function withBatches<State>(reducer: Reducer<State, Action>): Reducer<State, Action> {
  const reduce: Reducer<State, Action> = (state, action) =>
    action.meta?.batch
      ? (action.payload as Action[]).reduce<State | undefined>(reduce, state)!
      : reducer(state, action);
  return reduce;
}

export const createAppStore = (reducer: Reducer<RootState, Action>): AppStore =>
  createStore(
    withBatches(withKeptState(reducer)),
    undefined,
    compose(appStateEnhancer, applyMiddleware(thunk)) as StoreEnhancer,
  ) as AppStore;
