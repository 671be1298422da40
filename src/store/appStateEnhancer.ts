import { AppState } from 'react-native';
import type { AppStateStatus } from 'react-native';
import type { StoreEnhancer } from 'redux';

import { ACTION_BY_SYSTEM_STATE } from './appState';

/** Tells the store of every change of the system's app state, for the whole run. */
export const appStateEnhancer: StoreEnhancer = createStore => (reducer, preloadedState) => {
  const store = createStore(reducer, preloadedState);
  // Every use of the import looks the module up, which a timer that outlives its test no longer can.
  const system = AppState;
  let lastReported = '';

  const report = (state: AppStateStatus) => {
    const type = ACTION_BY_SYSTEM_STATE[state];
    if (state !== lastReported && type) store.dispatch({ type } as never);
    lastReported = state;
  };

  system.addEventListener('change', report);
  setTimeout(() => report((system.currentState ?? 'active') as AppStateStatus));
  return store;
};
