import { render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { createAppStore } from '@/store/createAppStore';

import { setHeaderSources } from './headerSources';
import { defaultHeaderLeft } from './NavLeft';
import { defaultHeaderRight } from './NavRight';

jest.mock('@/featureFlags/flags', () => ({ getIsFeatureFlagEnabled: jest.fn() }));

setHeaderSources({
  getBagCount: () => 1,
  getIsBagLoading: () => false,
  getBagTotals: () => ({ subTotal: '', discount: '' }),
  getWishlistCount: () => 2,
  getIsWishlistLoading: () => false,
  toggleSearch: () => ({ type: 'SEARCH' }),
});

const draw = (header?: () => ReactNode) =>
  render(<Provider store={createAppStore(() => ({}) as never)}>{header?.()}</Provider>);
const getIcons = () =>
  screen.queryAllByTestId(/^(blackSearch|heartEmpty|bag)$/).map(({ props }) => props.testID);

test.each([
  ['with the wishlist the search makes way for the heart', true, ['blackSearch'], ['heartEmpty', 'bag']],
  ['without it the search stays on the right', false, [], ['blackSearch', 'bag']],
])('%s', async (_, isOn, left, right) => {
  jest.mocked(getIsFeatureFlagEnabled).mockReturnValue(isOn);
  await draw(defaultHeaderLeft);
  expect(getIcons()).toEqual(left);
  await draw(defaultHeaderRight);
  expect(getIcons()).toEqual(right);
});
