import { screen } from '@testing-library/react-native';

import { openApp } from '@/testing/openApp';
import { renderScreens } from '@/testing/renderScreens';

import { ProductListingsScreen } from '../screens/ProductListingsScreen';
import { makePage } from '../testing/listing';

jest.mock('@/featureFlags/flags', () => ({
  getIsFeatureFlagEnabled: (name: string) => name === 'showReferAFriendBanners',
  getStringFlagValue: () => '10',
}));

test.each([1, 8, 9])('a list of %d products invites to refer a friend once', async count => {
  const ids = Array.from({ length: count }, (_, index) => index + 1);
  openApp({ 'GET /commerce/v1/listing': { body: makePage({ ids }) } });
  await renderScreens({ ProductListingsScreen }, { categoryId: 1, categoryName: 'Shoes' });
  await screen.findByText(`Shoe ${count}`);
  expect(screen.getAllByText(/Off Your Next Order/)).toHaveLength(1);
});
