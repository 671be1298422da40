import { AppState } from 'react-native';
import type { AppStateStatus } from 'react-native';
import type { StoreEnhancer } from 'redux';

import { createAction, createReducer, on } from './slice';

type AppStateValue = 'foreground' | 'background' | 'inactive';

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

/** Other states are ignored. */
const ACTIONS: Partial<Record<AppStateStatus, typeof doEnterForeground>> = {
  active: doEnterForeground,
  background: doEnterBackground,
  inactive: doBecomeInactive,
};

/** Dispatches an action whenever the app moves to the foreground or background. */
export const appStateEnhancer: StoreEnhancer = createStore => (reducer, preloadedState) => {
  const store = createStore(reducer, preloadedState);
  // Copied, because Jest can no longer resolve the import in a timer that runs after the end of a test.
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
