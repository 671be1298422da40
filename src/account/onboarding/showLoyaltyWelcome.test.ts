import type { KeptPayment } from '@/checkout/services/payments/keptPayments';
import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { rootNavigate } from '@/navigation/rootNavigation';
import { plainStorage } from '@/platform/plainStorage';

import { openApp } from '@/testing/openApp';

import { showLoyaltyWelcome } from './showLoyaltyWelcome';

jest.mock('@/featureFlags/flags', () => ({ getIsFeatureFlagEnabled: jest.fn(() => true) }));
jest.mock('@/navigation/rootNavigation', () => ({ rootNavigate: jest.fn() }));
jest.mock('@/platform/plainStorage', () => ({ plainStorage: { read: jest.fn() } }));

test.each<[string, number, () => Promise<string | null>, { isMember?: boolean; payments?: KeptPayment[] }?]>([
  ['a member', 1, async () => null],
  ['a member who has seen it', 0, async () => 'true'],
  ['a member whose phone can’t tell', 0, () => Promise.reject(new Error())],
  ['a member whose login has expired', 0, async () => null, { isMember: false }],
  ['a member who may be thanked for an order', 0, async () => null, { payments: [{} as KeptPayment] }],
])('%s sees the welcome %i times', async (_, times, read, { isMember = true, payments = [] } = {}) => {
  openApp({}, { isMember, state: { keptPayments: payments } });
  jest.useFakeTimers();
  jest.mocked(rootNavigate).mockClear();
  jest.mocked(plainStorage.read).mockImplementation(read);
  await showLoyaltyWelcome(true);
  expect(rootNavigate).not.toHaveBeenCalled();
  jest.advanceTimersByTime(500);
  expect(rootNavigate).toHaveBeenCalledTimes(times);
  expect(getIsFeatureFlagEnabled).toHaveBeenCalledWith('enableLoyaltyProgram');
});
