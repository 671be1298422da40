import { act, fireEvent, screen } from '@testing-library/react-native';

import { getCurrentRouteName } from '@/navigation/rootNavigation';
import { getAllOnboardingFlags } from '@/session/slices/flags';
import { openApp } from '@/testing/openApp';
import { renderScreens } from '@/testing/renderScreens';

import { AuthAccountOptionsScreen } from './AuthAccountOptionsScreen';
import { AuthLandingScreen } from './AuthLandingScreen';
import { AuthLocationScreen } from './AuthLocationScreen';
import { AuthPushNotifScreen } from './AuthPushNotifScreen';
import { answerEarlySlide, showWelcome, useWelcome } from './earlyStart';
import { findLaunchTarget } from './findLaunchTarget';
import { Welcome } from './Welcome';

const mockAsked: string[] = [];

// Nothing can be asked: the walk must go on all the same.
jest.mock('@/platform/permissions/facility', () => {
  const refuse = (what: string) => async () => {
    mockAsked.push(what);
    throw new Error('There is nobody to ask');
  };
  return {
    permissionFacility: {
      requestNotifications: refuse('notifications'),
      requestLocation: refuse('location'),
    },
  };
});
jest.mock('@/platform/bootSplash', () => ({ hideBootSplash: () => undefined }));
jest.mock('@/storefront/home/prepareHome', () => ({ prepareHome: () => undefined }));

const launch = () =>
  renderScreens({
    AuthLandingScreen,
    AuthPushNotifScreen,
    AuthLocationScreen,
    AuthAccountOptionsScreen,
    HomeTabs: () => null,
  });

const press = async (testID: string) => {
  await fireEvent.press(await screen.findByTestId(testID));
  await act(async () => jest.runOnlyPendingTimers());
  return getCurrentRouteName();
};

test('a new shopper is asked everything once, gets home without permissions, and stays there', async () => {
  openApp();
  await launch();
  expect(await press('onboarding-landing-btn')).toBe('AuthPushNotifScreen');
  expect(await press('onboarding-pn-card-btn-1')).toBe('AuthLocationScreen');
  expect(await press('onboarding-location-card-btn-1')).toBe('AuthAccountOptionsScreen');
  expect(await press('onboarding-account-options-card-btn-2')).toBe('HomeTabs');
  expect(mockAsked).toEqual(['notifications', 'location']);

  await launch();
  await act(async () => undefined);
  expect(getCurrentRouteName()).toBe('HomeTabs');
});

test.each([
  [0, 'AuthLandingScreen', true],
  [1, 'AuthPushNotifScreen', true],
  [2, 'AuthLocationScreen', false],
])('after %d answers on the early slides the shop opens at %s', async (answers, route, isCovered) => {
  openApp();
  showWelcome();
  for (let answer = 0; answer < answers; answer += 1) answerEarlySlide();
  await launch();
  await act(async () => jest.runOnlyPendingTimers());
  expect(getCurrentRouteName()).toBe(route);
  expect(useWelcome.getState().isShown).toBe(isCovered);

  // The others are given above the open shop.
  await act(async () => {
    for (let answer = answers; answer < 2; answer += 1) answerEarlySlide();
  });
  expect(getCurrentRouteName()).toBe('AuthLocationScreen');
  expect(useWelcome.getState()).toEqual({ isShown: false, answeredSlides: 0 });
});

test('answers on the early slides count for the next launch before the shop has opened', async () => {
  const { store } = openApp();
  showWelcome();
  await renderScreens({ AuthLandingScreen: Welcome });
  await fireEvent.press(screen.getByTestId('onboarding-landing-btn'));
  await fireEvent.press(screen.getByTestId('onboarding-pn-card-btn-1'));
  expect(findLaunchTarget(getAllOnboardingFlags(store.getState().user))).toBe('AuthLocationScreen');
});
