import type { Store } from 'redux';

import type { Action, Dispatch } from './actions';
import type { RootState } from './rootState';

export type AppStore = Store<RootState, Action> & { dispatch: Dispatch };

let appStore: AppStore | undefined;

/** The root hands over the store it has built from all slices. */
export const setStore = (store: AppStore) => {
  appStore = store;
};

/** For code outside screens. Call it when the state is needed, not while a module loads. */
export function getStore(): AppStore {
  if (!appStore) throw new Error('The store does not exist yet');
  return appStore;
}

export const getStoreState = (): RootState => getStore().getState();

let waitUntilKept = (): Promise<void> => Promise.resolve();

/** Set by the root, which owns the persistence. */
export const setWaitUntilKept = (wait: typeof waitUntilKept) => {
  waitUntilKept = wait;
};

/** Resolves when all changes so far have been written to the device. */
export const untilStateIsKept = () => waitUntilKept();

let waitUntilShared = (): Promise<void> => Promise.resolve();

/** Set by the root where there can be several browser tabs. */
export const setWaitUntilShared = (wait: typeof waitUntilShared) => {
  waitUntilShared = wait;
};

/** Resolves when this browser tab has what others have stored until now, and they can read what this one has. */
export const untilStateIsShared = () => waitUntilShared();
