import { AppState } from 'react-native';
import type { AppStateStatus } from 'react-native';
import type { StoreEnhancer } from 'redux';

import { createAction, createReducer, on } from './slice';

export type AppStateValue = 'foreground' | 'background' | 'inactive';

declare module '@/store/rootState' {
  interface RootState {
    appState: AppStateValue;
  }
}

export const doEnterForeground = createAction('APP_STATE.FOREGROUND');
export const doEnterBackground = createAction('APP_STATE.BACKGROUND');
export const doBecomeInactive = createAction('APP_STATE.INACTIVE');

export const appStateReducer = createReducer<AppStateValue>('foreground', [
  on(doEnterForeground, () => 'foreground'),
  on(doEnterBackground, () => 'background'),
  on(doBecomeInactive, () => 'inactive'),
]);

/** Other states of the system are not told. */
const ACTIONS: Partial<Record<AppStateStatus, typeof doEnterForeground>> = {
  active: doEnterForeground,
  background: doEnterBackground,
  inactive: doBecomeInactive,
};

/** Tells the store of every change of the system's app state, for the whole run. */
export const appStateEnhancer: StoreEnhancer = createStore => (reducer, preloadedState) => {
  const store = createStore(reducer, preloadedState);
  // Every use of the import looks the module up, which a timer that outlives its test no longer can.
  const system = AppState;
  let lastReported = '';

  const report = (state: AppStateStatus) => {
    const doTell = ACTIONS[state];
    if (state !== lastReported && doTell) store.dispatch(doTell() as never);
    lastReported = state;
  };

  system.addEventListener('change', report);
  setTimeout(() => report((system.currentState ?? 'active') as AppStateStatus));
  return store;
};
