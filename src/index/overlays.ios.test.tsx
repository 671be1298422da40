import { act, render, screen } from '@testing-library/react-native';
import { StatusBar } from 'react-native';

import { getCurrentRouteName } from '@/navigation/rootNavigation';
import { doSetAllUserOnboardingFlags } from '@/session/slices/flags';
import { doBecomeInactive, doEnterForeground } from '@/store/appState';
import { AppProviders, openApp } from '@/testing/openApp';

import { MKStatusBar } from './MKStatusBar';
import { SplashScreen } from './SplashScreen';

jest.mock('@/navigation/rootNavigation');

test.each([
  ['CartScreen', false],
  ['AccountScreen', true],
  ['', true],
])('in the app switcher "%s" is covered: %s', async (route, isCovered) => {
  jest.mocked(getCurrentRouteName).mockReturnValue(route);
  const { store } = openApp();
  await render(<SplashScreen />, { wrapper: AppProviders });
  const isShown = () => screen.toJSON() !== null;
  expect(isShown()).toBe(false);
  await act(() => store.dispatch(doBecomeInactive()));
  expect(isShown()).toBe(isCovered);
  await act(() => store.dispatch(doEnterForeground()));
  expect(isShown()).toBe(false);
});

test('the status bar turns dark when onboarding is passed', async () => {
  const push = jest.spyOn(StatusBar, 'pushStackEntry');
  const replace = jest.spyOn(StatusBar, 'replaceStackEntry');
  const { store } = openApp();
  await render(<MKStatusBar />, { wrapper: AppProviders });
  expect(push.mock.lastCall![0].barStyle).toBe('light-content');
  await act(() => store.dispatch(doSetAllUserOnboardingFlags()));
  expect(replace.mock.lastCall![1].barStyle).toBe('dark-content');
});
