import { applyMiddleware, combineReducers, legacy_createStore as createStore } from 'redux';
import type { Reducer, StoreEnhancer } from 'redux';
import { thunk } from 'redux-thunk';

import { dyUserReducer } from '@/analytics/personalisation/dyUser';
import { queryClient } from '@/api/queryClient';
import { setIdentity } from '@/api/tokens/identity';
import { bagReducer } from '@/bag/slice';
import { wishlistReducer } from '@/bag/wishlist/slice';
import { savedSearchReducer } from '@/browse/savedSearches/slice';
import { searchReducer } from '@/browse/search/slice';
import { alertReducer } from '@/components/organisms/alert/slice';
import { doPostGuestUserSuccess } from '@/session/actions';
import { userFlagsReducer } from '@/session/slices/flags';
import { ovcProfileReducer } from '@/session/slices/profile';
import { userTrackingReducer } from '@/session/slices/viewHistory';
import type { Action } from '@/store/actions';
import { withBatches } from '@/store/createAppStore';
import { setStore } from '@/store/getStore';
import type { AppStore } from '@/store/getStore';
import type { RootState } from '@/store/rootState';
import { stubPlatform } from '@/testing/stubPlatform';

import { categoriesReducer } from '../categories/slice';
import { productsReducer } from '../products/slice';

const reducer = combineReducers({
  categories: categoriesReducer,
  products: productsReducer,
  bag: bagReducer,
  alert: alertReducer,
  search: searchReducer,
  savedSearches: savedSearchReducer,
  user: combineReducers({
    flags: userFlagsReducer,
    ovcProfile: ovcProfileReducer,
    tracking: userTrackingReducer,
    wishlist: wishlistReducer,
    dyUser: dyUserReducer,
  }),
}) as unknown as Reducer<RootState, Action>;

export const GUEST = { id: 7, expiryDate: '2099-01-01T00:00:00Z', bagId: 'bag-7', wishlistId: 'wishlist-7' };

type Answer = { status?: number; body?: unknown } | 'no answer';

/** By "GET /path": what the platform answers, or a function that makes it up at each request. */
export type Answers = Record<string, Answer | (() => Answer | Promise<Answer>)>;

const TOKENS = /tokens$/;

// Its timers would outlive the tests.
afterAll(() => queryClient.clear());

/**
 * A store with all that the catalogue reads, for a guest, against a platform that answers like this. Answers can be
 * changed while it runs.
 */
export function openCatalogue(answers: Answers = {}) {
  queryClient.clear();
  queryClient.setDefaultOptions({ queries: { retryDelay: 0, networkMode: 'always' } });
  setIdentity({ getGuestId: () => GUEST.id });
  const all = stubPlatform(({ method, path }) => {
    if (TOKENS.test(path)) return { body: { accessToken: 'token', expiresIn: 3600 } };
    const answer = answers[`${method} ${path}`];
    return typeof answer === 'function' ? answer() : answer;
  });
  const store = createStore(withBatches(reducer), applyMiddleware(thunk) as StoreEnhancer) as AppStore;
  setStore(store);
  store.dispatch(doPostGuestUserSuccess({ res: GUEST }));

  return {
    store,
    getState: store.getState,
    /** The requests so far, without those for tokens. */
    getRequests: () => all.filter(({ path }) => !TOKENS.test(path)),
  };
}
