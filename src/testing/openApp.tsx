import { QueryClientProvider } from '@tanstack/react-query';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import type { StoreEnhancer } from 'redux';
import { thunk } from 'redux-thunk';

import { queryClient } from '@/api/queryClient';
import { resetTokenCache } from '@/api/tokens/tokenCache';
import { settings } from '@/platform/settings';
import { connectServices } from '@/providers/connectServices';
import { rootReducer } from '@/providers/store/reducers';
import { doLoginSuccess, doPostGuestUserSuccess, doSetCredentials } from '@/session/actions';
import { withBatches } from '@/store/createAppStore';
import { getStore, setStore } from '@/store/getStore';
import type { AppStore } from '@/store/getStore';
import type { RootState } from '@/store/rootState';

import { stubPlatform } from './stubPlatform';
import type { Answer, Request } from './stubPlatform';

export const GUEST = {
  id: 7,
  expiryDate: '2099-01-01T00:00:00Z',
  bagId: 'guest-bag',
  wishlistId: 'guest-wishlist',
};

export const MEMBER = {
  id: 1,
  email: 'robin@shop.example',
  name: 'Robin Lee',
  bagId: 'member-bag',
  wishlistId: 'member-wishlist',
};

type Responder = Answer | ((request: Request) => Answer | undefined | Promise<Answer | undefined>);

/**
 * By "GET /path", in which * stands for anything but a slash, and ** for anything. Later entries win; any may change
 * while the app runs.
 */
export type Answers = Record<string, Responder>;

const HEALTHY: Answers = {
  'POST /authentication/v1/*': { body: { accessToken: 'token', expiresIn: 3600 } },
  [`GET ${settings.IP_ECHO_URL}`]: { body: '203.0.113.7' },
};

const WILDCARDS: Record<string, string> = { '*': '[^/]+', '**': '.+' };

const matches = (pattern: string, call: string) => {
  const expression = pattern.replace(/\*\*?|[.+?^$()[\]{}|]/g, sign => WILDCARDS[sign] ?? `\\${sign}`);
  return new RegExp(`^${expression}$`).test(call);
};

/** What every component stands in: the `wrapper` for `render` and `renderHook`. */
export const AppProviders = ({ children }: PropsWithChildren) => (
  <Provider store={getStore()}>
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  </Provider>
);

type Options = { isMember?: boolean; /** What the app begins with. */ state?: Partial<RootState> };

/** The app's whole state for a guest or a member, against a platform that answers like this, and 404 to the rest. */
export function openApp(answers: Answers = {}, { isMember = false, state }: Options = {}) {
  const requests = stubPlatform(request => {
    const call = `${request.method} ${request.path}`;
    const find = (all: Answers) => Object.keys(all).findLast(pattern => matches(pattern, call));
    const given = answers[find(answers) ?? ''] ?? HEALTHY[find(HEALTHY) ?? ''];
    return typeof given === 'function' ? given(request) : given;
  });

  queryClient.clear();
  queryClient.setDefaultOptions({ queries: { ...queryClient.getDefaultOptions().queries, retryDelay: 0 } });
  const store = createStore(
    withBatches(rootReducer),
    state as RootState,
    applyMiddleware(thunk) as StoreEnhancer,
  ) as AppStore;
  setStore(store);
  connectServices();
  resetTokenCache();
  store.dispatch(doPostGuestUserSuccess({ res: GUEST }));
  if (isMember) {
    store.dispatch(doSetCredentials({ email: MEMBER.email, password: 'Sneakers-1' }));
    store.dispatch(doLoginSuccess(MEMBER));
  }

  return {
    store,
    getState: store.getState,
    answers,
    /** The requests so far, without those for tokens; of one kind when a pattern is given. */
    getRequests: (pattern?: string) =>
      requests.filter(({ method, path }) =>
        pattern
          ? matches(pattern, `${method} ${path}`)
          : !matches('POST /authentication/v1/*', `${method} ${path}`),
      ),
  };
}
