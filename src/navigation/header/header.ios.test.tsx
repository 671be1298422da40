import { screen } from '@testing-library/react-native';

import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { openApp } from '@/testing/openApp';
import { renderScreens } from '@/testing/renderScreens';

import { defaultHeaderLeft } from './NavLeft';
import { defaultHeaderRight } from './NavRight';

jest.mock('@/featureFlags/flags', () => ({ getIsFeatureFlagEnabled: jest.fn() }));

test.each([
  ['with the wishlist the search makes way for the heart', true, ['blackSearch'], ['heartEmpty', 'bag']],
  ['without it the search stays on the right', false, [], ['blackSearch', 'bag']],
])('%s', async (_, isOn, left, right) => {
  jest.mocked(getIsFeatureFlagEnabled).mockReturnValue(isOn);
  openApp();
  const getIcons = async (header = defaultHeaderRight) => {
    await renderScreens({ HomeScreen: header });
    return screen.queryAllByTestId(/^(blackSearch|heartEmpty|bag)$/).map(({ props }) => props.testID);
  };
  expect(await getIcons(defaultHeaderLeft)).toEqual(left);
  expect(await getIcons(defaultHeaderRight)).toEqual(right);
});
