import { doToggleSearchModalVisibility } from '@/browse/search/slice';
import type { KeptPayment } from '@/checkout/services/payments/keptPayments';
import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { getCurrentRouteName, rootNavigate } from '@/navigation/rootNavigation';
import { plainStorage } from '@/platform/plainStorage';
import { openApp } from '@/testing/openApp';

import { showLoyaltyWelcome } from './showLoyaltyWelcome';

jest.mock('@/featureFlags/flags', () => ({ getIsFeatureFlagEnabled: jest.fn(() => true) }));
jest.mock('@/navigation/rootNavigation', () => ({ rootNavigate: jest.fn(), getCurrentRouteName: jest.fn() }));
jest.mock('@/platform/plainStorage', () => ({ plainStorage: { read: jest.fn() } }));
jest.mock('../screens', () => ({}));

type Setting = { isMember?: boolean; payments?: KeptPayment[]; route?: string; isSearching?: boolean };

test.each<[string, number, () => Promise<string | null>, Setting?]>([
  ['a member', 1, async () => null],
  ['a member who has seen it', 0, async () => 'true'],
  ['a member whose phone can’t tell', 0, () => Promise.reject(new Error())],
  ['a member whose login has expired', 0, async () => null, { isMember: false }],
  ['a member who may be thanked for an order', 0, async () => null, { payments: [{} as KeptPayment] }],
  ['a member who has opened the bag meanwhile', 0, async () => null, { route: 'CartScreen' }],
  ['a member who is searching meanwhile', 0, async () => null, { isSearching: true }],
])('%s sees the welcome %i times', async (_, times, read, setting = {}) => {
  const { isMember = true, payments = [], route = 'HomeScreen', isSearching = false } = setting;
  const { store } = openApp({}, { isMember, state: { keptPayments: payments } });
  store.dispatch(doToggleSearchModalVisibility(isSearching));
  jest.useFakeTimers();
  jest.mocked(rootNavigate).mockClear();
  jest.mocked(getCurrentRouteName).mockReturnValue(route);
  jest.mocked(plainStorage.read).mockImplementation(read);
  await showLoyaltyWelcome(true);
  expect(rootNavigate).not.toHaveBeenCalled();
  jest.advanceTimersByTime(500);
  expect(rootNavigate).toHaveBeenCalledTimes(times);
  expect(getIsFeatureFlagEnabled).toHaveBeenCalledWith('enableLoyaltyProgram');
});
