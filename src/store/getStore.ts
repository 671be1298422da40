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

type Sharing = <Result>(work: () => Promise<Result>) => Promise<Result>;
let sharePayments: Sharing = work => work();

/** Set by the root where there can be several browser tabs. */
export const setSharePayments = (share: Sharing) => {
  sharePayments = share;
};

/** Does the work with the payments that other browser tabs have noted until now, and ends when they can read its own. */
export const withSharedPayments: Sharing = work => sharePayments(work);
