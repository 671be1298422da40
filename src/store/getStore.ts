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

/** The root knows how to tell that every change up to now is kept on the device. */
export const setWaitUntilKept = (wait: typeof waitUntilKept) => {
  waitUntilKept = wait;
};

/** For what must not be forgotten, whatever happens to the app in the next moment. */
export const untilStateIsKept = () => waitUntilKept();
