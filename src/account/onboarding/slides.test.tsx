import 'react-native-gesture-handler/jestSetup';
import { NavigationContainer } from '@react-navigation/native';
import type { ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore as createStore } from 'redux';

import { getCurrentRouteName, rootNavigationRef } from '@/navigation/rootNavigation';
import { userFlagsReducer } from '@/session/slices/flags';
import { ovcProfileReducer } from '@/session/slices/profile';

import { AuthAccountOptionsScreen } from './AuthAccountOptionsScreen';
import { AuthLandingScreen } from './AuthLandingScreen';
import { AuthLocationScreen } from './AuthLocationScreen';
import { AuthPushNotifScreen } from './AuthPushNotifScreen';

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
jest.mock('@/storefront/home/prepareHome', () => ({ prepareHome: () => undefined }));

const Stack = createStackNavigator<ParamListBase>();
const screens = { AuthLandingScreen, AuthPushNotifScreen, AuthLocationScreen, AuthAccountOptionsScreen };

const reducer = combineReducers({
  user: combineReducers({ flags: userFlagsReducer, ovcProfile: ovcProfileReducer }),
});

async function launch(state?: ReturnType<typeof reducer>) {
  const store = createStore(reducer, state);
  await render(
    <Provider store={store}>
      <NavigationContainer ref={rootNavigationRef}>
        <Stack.Navigator>
          {Object.entries(screens).map(([name, component]) => (
            <Stack.Screen component={component} key={name} name={name} />
          ))}
          <Stack.Screen name="HomeTabs">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await act(async () => undefined);
  return store;
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const press = async (testID: string) => {
  await fireEvent.press(await screen.findByTestId(testID));
  await act(async () => jest.runOnlyPendingTimers());
  return getCurrentRouteName();
};

test('a new shopper is asked everything once, gets home without permissions, and stays there', async () => {
  const store = await launch();
  expect(await press('onboarding-landing-btn')).toBe('AuthPushNotifScreen');
  expect(await press('onboarding-pn-card-btn-1')).toBe('AuthLocationScreen');
  expect(await press('onboarding-location-card-btn-1')).toBe('AuthAccountOptionsScreen');
  expect(await press('onboarding-account-options-card-btn-2')).toBe('HomeTabs');
  expect(mockAsked).toEqual(['notifications', 'location']);

  await launch(store.getState());
  expect(getCurrentRouteName()).toBe('HomeTabs');
});
