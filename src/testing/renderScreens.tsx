import 'react-native-gesture-handler/jestSetup';
import { NavigationContainer } from '@react-navigation/native';
import type { ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { getCurrentRouteData, rootNavigationRef } from '@/navigation/rootNavigation';

import { AppProviders } from './openApp';

const Stack = createStackNavigator<ParamListBase>();
const Target = () => null;

/** Where the shop's screens lead to. */
const TARGETS = [
  'CollectionScreen',
  'EditSavedSearchScreen',
  'ProductDetailsScreen',
  'ProductListingsScreen',
  'ProductSetListingsScreen',
  'RecentlyViewedProductListScreen',
  'SearchResultsScreen',
  'WebViewScreen',
];

// Screens slide in by timers.
beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const NO_HEADER = { header: () => null };

/** Shows the first of the screens, among others that are empty. */
export async function renderScreens(screens: Record<string, ComponentType>, params?: object) {
  const routes = { ...Object.fromEntries(TARGETS.map(name => [name, Target])), ...screens };
  const [first] = Object.keys(screens);
  await render(
    <AppProviders>
      <NavigationContainer ref={rootNavigationRef}>
        <Stack.Navigator initialRouteName={first} screenOptions={NO_HEADER}>
          {Object.entries(routes).map(([name, screen]) => (
            <Stack.Screen
              component={screen}
              initialParams={name === first ? params : undefined}
              key={name}
              name={name}
            />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </AppProviders>,
  );
}

/** The screen that is open by now, with its parameters. */
export async function findOpenScreen() {
  await act(async () => undefined);
  const { name, params } = getCurrentRouteData() ?? {};
  return [name, params];
}

/** Presses what has this text, the first of several, as soon as it is there. */
export async function press(text: string | RegExp) {
  const [first] = await screen.findAllByText(text);
  // A second press that comes too soon is dropped, and so is one on a button that has just come.
  await act(() => jest.advanceTimersByTime(1000));
  await fireEvent.press(first!);
}
