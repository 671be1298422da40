import { act, render, screen } from '@testing-library/react-native';
import { StatusBar } from 'react-native';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore as createStore } from 'redux';

import { getCurrentRouteName } from '@/navigation/rootNavigation';
import { doSetAllUserOnboardingFlags, userFlagsReducer } from '@/session/slices/flags';
import { appStateReducer, doBecomeInactive, doEnterForeground } from '@/store/appState';

import { MKStatusBar } from './MKStatusBar';
import { SplashScreen } from './SplashScreen';

jest.mock('@/navigation/rootNavigation');

const createTestStore = () =>
  createStore(
    combineReducers({ appState: appStateReducer, user: combineReducers({ flags: userFlagsReducer }) }),
  );

test.each([
  ['CartScreen', false],
  ['AccountScreen', true],
  ['', true],
])('in the app switcher "%s" is covered: %s', async (route, isCovered) => {
  jest.mocked(getCurrentRouteName).mockReturnValue(route);
  const store = createTestStore();
  await render(<SplashScreen />, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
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
  const store = createTestStore();
  await render(<MKStatusBar />, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
  expect(push.mock.lastCall![0].barStyle).toBe('light-content');
  await act(() => store.dispatch(doSetAllUserOnboardingFlags()));
  expect(replace.mock.lastCall![1].barStyle).toBe('dark-content');
});
