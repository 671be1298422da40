import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import { queryClient } from '@/api/queryClient';
import { emptyBagData } from '@/bag/slice';
import { hideBootSplash } from '@/platform/bootSplash';
import { restartApp } from '@/platform/restart';
import { doLoginSuccess, doPostGuestUserSuccess, doSetCredentials } from '@/session/actions';
import { doLogoutUser } from '@/session/operations/account';
import { networkReports } from '@/testing/platform/network';
import { stubPlatform } from '@/testing/stubPlatform';

import { connectServices } from '../connectServices';
import { persistor, store } from '../store';
import { AppWithOVC } from './AppWithOVC';

jest.mock('@/platform/restart');
jest.mock('@/platform/bootSplash', () => ({
  hideBootSplash: jest.fn(async () => undefined),
  RENDER_TIME: 0,
}));
let mockFirstScreen = Promise.resolve<unknown>(undefined);
jest.mock('./firstScreen', () => ({ firstScreenReady: () => mockFirstScreen }));

const GUEST = { id: 7, expiryDate: '2099-01-01T00:00:00Z', bagId: 'b', wishlistId: 'w' };
const ACCOUNT = { id: 1, email: 'robin@b.c', name: 'Robin Lee', bagId: 'my-bag', wishlistId: 'my-wishlist' };

/** A platform that is down, or one that works. */
let isDown = false;
let guest: object = GUEST;
const requests = stubPlatform(({ path }) => {
  if (isDown) return 'no answer';
  if (/tokens$/.test(path)) return { body: { accessToken: 't', expiresIn: 3600 } };
  if (/guestusers$/.test(path)) return { body: guest };
  return { body: /ip$/.test(path) ? '1.2.3.4' : emptyBagData };
});

const open = () =>
  render(
    <Provider store={store}>
      <AppWithOVC areAllServicesLoaded>
        <Text>The shop</Text>
      </AppWithOVC>
    </Provider>,
  );

beforeAll(async () => {
  connectServices();
  queryClient.setDefaultOptions({ queries: { retryDelay: 0 } });
  await persistor.restored;
});
beforeEach(() => {
  isDown = false;
  guest = GUEST;
});

test('a first start without a platform can be tried again, and opens the shop when there is one', async () => {
  isDown = true;
  // The shop needs no wishlist, which guests may not have.
  guest = { ...GUEST, wishlistId: null };
  await open();
  await screen.findByText(/having some issues updating our catalog/);
  isDown = false;
  await userEvent.press(screen.getByRole('button', { name: /refresh/i }));
  await screen.findByText('The shop');
});

test('an account without its login is signed out, and the shopper is told', async () => {
  await open();
  await act(() => store.dispatch(doLoginSuccess(ACCOUNT)));
  await waitFor(() => expect(store.getState().auth.isExpired).toBe(true));
  await waitFor(() =>
    expect(store.getState().user.ovcProfile).toMatchObject({ guest: GUEST, isLoading: false }),
  );
});

test('a logout without a network signs out without the notice of an expired login, and goes on with the network', async () => {
  store.dispatch(doPostGuestUserSuccess({ res: GUEST }));
  store.dispatch(doSetCredentials({ email: ACCOUNT.email, password: 'hunter2' }));
  store.dispatch(doLoginSuccess(ACCOUNT));
  await open();
  isDown = true;
  networkReports.report(false);
  await act(() => expect(store.dispatch(doLogoutUser())).rejects.toThrow());
  expect(store.getState().user.ovcProfile.registered).toBeUndefined();
  expect(store.getState().auth.isExpired).toBe(false);
  await screen.findByText(/having some issues updating our catalog/);
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  isDown = false;
  await act(() => networkReports.report(true));
  await screen.findByText('The shop');
});

test('what every screen needs is fetched also when the user comes late, here from another browser tab', async () => {
  jest.useFakeTimers();
  isDown = true;
  const expiryDate = '2020-01-01T00:00:00Z';
  store.dispatch(doPostGuestUserSuccess({ res: { ...GUEST, expiryDate } }));
  await open();
  await act(() => jest.advanceTimersByTimeAsync(4000));
  screen.getByText(/having some issues updating our catalog/);
  isDown = false;
  requests.length = 0;
  await act(() => store.dispatch(doPostGuestUserSuccess({ res: GUEST })));
  screen.getByText('The shop');
  await act(() => jest.advanceTimersByTimeAsync(100));
  const needed = ['categories', 'categories/top', `bags/${GUEST.bagId}`, `wishlists/${GUEST.wishlistId}`];
  expect(requests.map(({ path }) => path)).toEqual(
    expect.arrayContaining(needed.map(path => `/commerce/v1/${path}`)),
  );
});

test('a start that nobody answers can be left by a restart', async () => {
  jest.useFakeTimers();
  stubPlatform(() => new Promise(() => undefined));
  await act(() =>
    store.dispatch(doPostGuestUserSuccess({ res: { ...GUEST, expiryDate: '2020-01-01T00:00:00Z' } })),
  );
  await open();
  expect(screen.queryByRole('button')).toBeNull();
  await act(() => jest.advanceTimersByTime(15000));
  await fireEvent.press(screen.getByRole('button', { name: /restart/i }));
  expect(restartApp).toHaveBeenCalled();
});

test('the splash goes in time also when the code of the first screen is still on its way', async () => {
  jest.useFakeTimers();
  mockFirstScreen = new Promise(() => undefined);
  jest.mocked(hideBootSplash).mockClear();
  await open();
  await act(() => jest.advanceTimersByTimeAsync(2900));
  expect(hideBootSplash).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(200));
  expect(hideBootSplash).toHaveBeenCalled();
});
