import { act, screen, waitFor } from '@testing-library/react-native';

import { resetTokenCache } from '@/api/tokens/tokenCache';
import { doRefetchBagAndWishlist } from '@/bag/operations';
import { getCurrentRouteData } from '@/navigation/rootNavigation';

import { openAccounts } from '../testing/openAccounts';
import { press } from '../testing/user';
import { LoginExpiredModal } from './LoginExpiredModal';
import { watchLoginExpiry } from './loginExpiry';

const TITLE = "You've been logged out";

/** The platform no longer takes Robin's password; the app finds out with its next request. */
async function expire({ store, setPassword }: ReturnType<typeof openAccounts>) {
  setPassword('changed elsewhere');
  resetTokenCache();
  await store.dispatch(doRefetchBagAndWishlist());
  await waitFor(() =>
    expect(store.getState().user.ovcProfile).toMatchObject({ isLoading: false, guest: {} }),
  );
}

test('a refused login is told although the logout has lowered the flag, and leads to the login', async () => {
  const accounts = openAccounts();
  const stopWatching = watchLoginExpiry(accounts.store);
  await accounts.logIn();
  await accounts.renderScreen(LoginExpiredModal);
  await act(() => expire(accounts));
  await screen.findByText(TITLE);
  expect(accounts.store.getState().auth.isExpired).toBe(false);

  await press('Go To Login');
  expect(getCurrentRouteData()).toMatchObject({ name: 'AccountScreen', params: { showLoginModal: true } });
  stopWatching();
});

test('one that is refused before there is a screen is told on the first', async () => {
  const accounts = openAccounts();
  const stopWatching = watchLoginExpiry(accounts.store);
  await accounts.logIn();
  await expire(accounts);
  await accounts.renderScreen(LoginExpiredModal);
  await screen.findByText(TITLE);

  await press('Ok');
  expect(screen.queryByText(TITLE)).toBeNull();
  stopWatching();
});
