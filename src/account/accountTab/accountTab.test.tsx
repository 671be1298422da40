import { act, screen, waitFor } from '@testing-library/react-native';

import { getInitialInputState } from '@/checkout/services/addressForm';
import { doSetCheckoutFormCache } from '@/checkout/services/formCache';
import { inLocale } from '@/localization/testing/inLocale';
import { getCurrentRouteData } from '@/navigation/rootNavigation';
import { doLogoutUser } from '@/session/operations/account';

import { openAccounts } from '../testing/openAccounts';
import { press } from '../testing/user';
import { AccountScreen } from './AccountScreen';
import type * as Sections from './getAccountScreenSections';

let mockIsLoyaltyOn = false;
jest.mock('@/featureFlags/flags', () => ({ getIsFeatureFlagEnabled: () => mockIsLoyaltyOn }));

test.each([
  ['US', false, false, ['LOGIN', 'Track Your Order', 'Refer a Friend', 'Become a Seller']],
  ['GB', false, true, ['LOGIN', 'Track Your Order', 'Refer a Friend', 'Your Vantrel Profile']],
  ['US', true, false, ['USER INFO', 'My Orders', 'Refer a Friend', 'Become a Seller', 'Rate The App']],
  ['CN', true, false, ['USER INFO', 'My Orders', 'Refer a Friend', 'Rate The App']],
] as const)('the rows in %s for a member: %s, with loyalty: %s', (region, isMember, isLoyaltyOn, labels) => {
  mockIsLoyaltyOn = isLoyaltyOn;
  const { getAccountScreenSections } = inLocale({ region }, () =>
    jest.requireActual<typeof Sections>('./getAccountScreenSections'),
  );
  const own = getAccountScreenSections(isMember).slice(0, 3);
  expect(own.flatMap(({ rows }) => rows.map(({ label }) => label))).toEqual(labels);
});

test('what another screen hands over happens once', async () => {
  const { renderScreen } = openAccounts();
  const text = 'Your details have been updated.';
  await renderScreen(AccountScreen, { showLoginModal: true, flashBannerProps: { text } });
  expect(screen.getByText('RETURNING CUSTOMERS')).toBeOnTheScreen();
  expect(screen.getByText(text)).toBeOnTheScreen();
  expect(getCurrentRouteData()?.params).toEqual({ showLoginModal: false, flashBannerProps: undefined });
});

test('a member logs out after a question, and the tab invites the guest to log in', async () => {
  const { renderScreen, logIn, store } = openAccounts();
  await logIn();
  const typed = { ...getInitialInputState(), addressLine1: '1 Main St' };
  store.dispatch(doSetCheckoutFormCache({ Shipping: typed }));
  await renderScreen(AccountScreen);
  expect(screen.getByText('Robin Lee')).toBeOnTheScreen();

  await press('LOG OUT');
  await screen.findByText('Are you sure you want to log out?');
  expect(store.getState().user.ovcProfile.registered).toBeDefined();
  await press('Yes');
  await screen.findByText(/^Log in or create an account/);
  expect(screen.queryByText('Robin Lee')).toBeNull();
  expect(store.getState().formCache.byMember).toEqual({});
  await waitFor(() => expect(store.getState().user.ovcProfile.isLoading).toBe(false));
});

test('a failure that nobody has told yet is told', async () => {
  const { renderScreen, logIn, store, answers } = openAccounts();
  await logIn();
  await renderScreen(AccountScreen);
  answers['POST /account/v1/guestusers'] = 'no answer';
  await act(() => store.dispatch(doLogoutUser()).catch(() => undefined));
  expect(screen.getByText('Something went wrong. Please try again.')).toBeOnTheScreen();
});
