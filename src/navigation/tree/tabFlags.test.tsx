import { act, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { AccountScreen } from '@/account/accountTab/AccountScreen';
import { FavoritesScreen } from '@/bag/favorites/FavoritesScreen';
import { openApp } from '@/testing/openApp';
import { renderScreens } from '@/testing/renderScreens';

import { rootNavigate, rootNavigationRef } from '../rootNavigation';

let mockIsOn = false;
jest.mock('@/featureFlags/flags', () => ({ getIsFeatureFlagEnabled: () => mockIsOn }));

test.each<[string, ComponentType, string]>([
  ['account', AccountScreen, 'Your Vantrel Profile'],
  ['favourites', FavoritesScreen, 'Saved Searches'],
])('the %s tab has what was switched on when it is looked at again', async (_, Screen, text) => {
  mockIsOn = false;
  openApp();
  await renderScreens({ Screen });
  expect(screen.queryByText(text)).toBeNull();
  await act(async () => rootNavigate('WebViewScreen', { url: '', label: '' }));
  mockIsOn = true;
  await act(async () => rootNavigationRef.goBack());
  expect(await screen.findByText(text)).toBeOnTheScreen();
});
