import { NavigationContainer } from '@react-navigation/native';
import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { applyMiddleware, combineReducers, legacy_createStore as createStore } from 'redux';
import type { Reducer, StoreEnhancer } from 'redux';
import { thunk } from 'redux-thunk';

import { dyUserReducer } from '@/analytics/personalisation/dyUser';
import { queryClient } from '@/api/queryClient';
import { resetTokenCache } from '@/api/tokens/tokenCache';
import { bagReducer, emptyBagData } from '@/bag/slice';
import { wishlistReducer } from '@/bag/wishlist/slice';
import { productsReducer } from '@/catalog/products/slice';
import { MKAlertModal } from '@/components/organisms/alert/MKAlertModal';
import { alertReducer } from '@/components/organisms/alert/slice';
import { rootNavigationRef } from '@/navigation/rootNavigation';
import { doPostGuestUserSuccess } from '@/session/actions';
import { provideIdentity } from '@/session/identity';
import { authReducer } from '@/session/slices/auth';
import { userFlagsReducer } from '@/session/slices/flags';
import { ovcProfileReducer } from '@/session/slices/profile';
import { userTrackingReducer } from '@/session/slices/viewHistory';
import type { Action } from '@/store/actions';
import { setStore } from '@/store/getStore';
import type { AppStore } from '@/store/getStore';
import type { RootState } from '@/store/rootState';
import { stubPlatform } from '@/testing/stubPlatform';

import { doLogin } from '../login/doLogin';
import { PlainStack } from './PlainStack';

const reducer = combineReducers({
  alert: alertReducer,
  auth: authReducer,
  bag: bagReducer,
  products: productsReducer,
  user: combineReducers({
    dyUser: dyUserReducer,
    flags: userFlagsReducer,
    ovcProfile: ovcProfileReducer,
    tracking: userTrackingReducer,
    wishlist: wishlistReducer,
  }),
}) as unknown as Reducer<RootState, Action>;

export const GUEST = {
  id: 7,
  expiryDate: '2099-01-01T00:00:00Z',
  bagId: 'guest-bag',
  wishlistId: 'guest-list',
};
export const ROBIN = {
  id: 1,
  email: 'robin@shop.example',
  name: 'Robin Lee',
  bagId: 'my-bag',
  wishlistId: 'my-list',
};
export const PASSWORD = 'Sneakers-1';

type Answer = { status?: number; body?: unknown } | 'no answer';

const refuse = (message: string): Answer => ({ status: 400, body: { errors: [{ code: 400, message }] } });

// Its timers would outlive the tests.
afterAll(() => queryClient.clear());

/** A guest's app against a platform where Robin has an account. `answers` win over it, by "GET /path". */
export function openAccounts(answers: Record<string, Answer | (() => Promise<Answer>)> = {}) {
  const owners: Record<string, string> = { [ROBIN.email]: PASSWORD };

  const requests = stubPlatform(({ method, path, body }) => {
    const sent = body as Record<string, string>;
    const answer = answers[`${method} ${path}`];
    if (answer) return typeof answer === 'function' ? answer() : answer;

    if (path.endsWith('tokens')) {
      const isKnown = sent.grantType !== 'password' || owners[sent.username!] === sent.password;
      return isKnown
        ? { body: { accessToken: 't', expiresIn: 3600 } }
        : refuse('invalid username or password');
    }
    if (method === 'GET' && path.endsWith('/users/me')) return { body: ROBIN };
    if (method === 'POST' && path === '/account/v1/users') {
      if (owners[sent.email!]) return refuse('This address has an account.');
      owners[sent.email!] = sent.password!;
      return { body: { ...ROBIN, email: sent.email, name: sent.name } };
    }
    if (path.endsWith('/guestusers')) return { body: { ...GUEST, id: 8 } };
    if (path.startsWith('/commerce/')) return { body: emptyBagData };
    return { body: path.endsWith('ip') ? '1.2.3.4' : {} };
  });

  queryClient.clear();
  queryClient.setDefaultOptions({ queries: { retryDelay: 0, networkMode: 'always' } });
  const store = createStore(reducer, applyMiddleware(thunk) as StoreEnhancer) as AppStore;
  setStore(store);
  provideIdentity();
  resetTokenCache();
  store.dispatch(doPostGuestUserSuccess({ res: GUEST }));

  return {
    store,
    requests,
    answers,
    /** On another device. */
    setPassword: (password: string) => void (owners[ROBIN.email] = password),
    getPaths: () => requests.map(({ method, path }) => `${method} ${path}`),
    findBody: (method: string, path: string) =>
      requests.findLast(request => request.method === method && request.path === path)?.body,
    logIn: () => store.dispatch(doLogin({ email: ROBIN.email, password: PASSWORD })),

    /** Shows a screen that was come to from the account tab. */
    async renderScreen(Screen: ComponentType, params: object = {}) {
      const home = { name: 'AccountScreen' };
      await render(
        <Provider store={store}>
          <NavigationContainer
            initialState={{ index: 1, routes: [home, { name: 'Screen', params }] }}
            ref={rootNavigationRef}>
            <PlainStack.Navigator>
              {['AccountScreen', 'HomeScreen', 'HomeTabs', 'CreateAccountScreen', 'WebViewScreen'].map(
                name => (
                  <PlainStack.Screen key={name} name={name}>
                    {() => null}
                  </PlainStack.Screen>
                ),
              )}
              <PlainStack.Screen component={Screen} name="Screen" />
            </PlainStack.Navigator>
          </NavigationContainer>
          <MKAlertModal />
        </Provider>,
      );
    },
  };
}
