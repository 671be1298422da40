import { loggedCalls } from '@/testing/platform/analytics';

import {
  featureFlags,
  getFlagDefaultValue,
  getIsFeatureFlagEnabled,
  getStringFlagValue,
  logInitialStringFlagValuesAfterSetup,
  resetFlagCache,
  stringFlags,
} from './flags';

let mockIsRolloutEnabled: boolean;
jest.mock('@/platform/build', () =>
  Object.defineProperty({ ...jest.requireActual('@/platform/build') }, 'ENABLE_ROLLOUT', {
    get: () => mockIsRolloutEnabled,
  }),
);

const { setUserProperty, setUserProperties } = loggedCalls;

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2026, 0, 1) });
  mockIsRolloutEnabled = true;
  resetFlagCache();
  featureFlags.enableNewCheckout.value = false;
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['enableDeleteAccount', new Date(2022, 5, 29, 23, 59, 59), false],
  ['enableDeleteAccount', new Date(2022, 5, 30), true],
  ['showReferAFriendBanners', new Date(2021, 11, 31), true],
  ['shouldForceUpdate', new Date(2040, 0, 1), false],
] as const)('the default of %s at %s is %s', (name, now, value) => {
  jest.setSystemTime(now);
  expect(getFlagDefaultValue(name)).toBe(value);
});

test('without remote flags the defaults hold, and analytics hears nothing', () => {
  mockIsRolloutEnabled = false;
  featureFlags.enableNewCheckout.value = true;
  expect(getIsFeatureFlagEnabled('enableNewCheckout')).toBe(false);
  expect(setUserProperty).not.toHaveBeenCalled();
});

test('a switched flag shows after a minute, or at once after a reset; analytics hears of changes', () => {
  const read = () => getIsFeatureFlagEnabled('enableNewCheckout');
  expect(read()).toBe(false);

  featureFlags.enableNewCheckout.value = true;
  jest.advanceTimersByTime(59999);
  expect(read()).toBe(false);
  jest.advanceTimersByTime(1);
  expect(read()).toBe(true);
  jest.advanceTimersByTime(60000);
  expect(read()).toBe(true);
  expect(setUserProperty.mock.calls).toEqual([
    ['enableNewCheckout', 'false'],
    ['enableNewCheckout', 'true'],
  ]);

  featureFlags.enableNewCheckout.value = false;
  resetFlagCache();
  expect(read()).toBe(false);
});

test('analytics gets all values at once, cut to what it can hold', () => {
  stringFlags.cartRecommendations.value = 'a selector that is longer than allowed';
  expect(getStringFlagValue('cartRecommendations')).toBe('a selector that is longer than allowed');
  logInitialStringFlagValuesAfterSetup();
  expect(setUserProperties).toHaveBeenCalledWith({
    referAFriendBannersEarningAmount: '10',
    cartInfoAccordionPlacement: 'top',
    applePayAutoPromoCode: '',
    cartRecommendations: 'a selector that is longe',
    PDPRecommendations: '',
  });
});
