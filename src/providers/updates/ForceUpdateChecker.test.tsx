import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { featureFlags, getIsFeatureFlagEnabled } from '@/featureFlags/flags';

import { ForceUpdateChecker } from './ForceUpdateChecker';

jest.mock('@/featureFlags/flags');
let mockIsInternal = false;
jest.mock('@/platform/build', () =>
  Object.defineProperty({ ...jest.requireActual('@/platform/build') }, 'IS_PROD_INTERNAL', {
    get: () => mockIsInternal,
  }),
);

const app = () => (
  <ForceUpdateChecker>
    <Text>The shop</Text>
  </ForceUpdateChecker>
);
const setFlag = (isOn: boolean) => jest.mocked(getIsFeatureFlagEnabled).mockReturnValue(isOn);
const isOpen = () => screen.queryByText('The shop') !== null;

test.each([
  { isFlagOn: false, isInternal: false, opens: true },
  { isFlagOn: true, isInternal: false, opens: false },
  { isFlagOn: true, isInternal: true, opens: true },
])('the shop opens: $opens ($isFlagOn, $isInternal)', async ({ isFlagOn, isInternal, opens }) => {
  mockIsInternal = isInternal;
  setFlag(isFlagOn);
  await render(app());
  expect(isOpen()).toBe(opens);
  expect(screen.queryByText('New Update Available') === null).toBe(opens);

  mockIsInternal = false;
  setFlag(!isFlagOn);
  await screen.rerender(app());
  expect(isOpen()).toBe(opens);
});

test('a lock that was a mistake ends with its flag, and an open shop stays open', async () => {
  jest.useFakeTimers();
  mockIsInternal = false;
  const wait = (isFlagOn: boolean) => {
    featureFlags.shouldForceUpdate.value = isFlagOn;
    return act(() => jest.advanceTimersByTime(10000));
  };
  setFlag(true);
  await render(app());
  await wait(true);
  expect(isOpen()).toBe(false);
  await wait(false);
  expect(isOpen()).toBe(true);
  await wait(true);
  expect(isOpen()).toBe(true);
  jest.useRealTimers();
});
