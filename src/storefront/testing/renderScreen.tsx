import 'react-native-gesture-handler/jestSetup';
import { NavigationContainer } from '@react-navigation/native';
import type { ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';

import { queryClient } from '@/api/queryClient';
import { getCurrentRouteData, rootNavigationRef } from '@/navigation/rootNavigation';
import { getStore } from '@/store/getStore';

/** Where the storefront leads to. */
const TARGETS = [
  'CollectionScreen',
  'ProductDetailsScreen',
  'ProductListingsScreen',
  'ProductSetListingsScreen',
  'RecentlyViewedProductListScreen',
  'WebViewScreen',
];

const Stack = createStackNavigator<ParamListBase>();
const Target = () => null;

// Screens slide in by timers.
beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const NO_HEADER = { header: () => null };

/** Shows a screen among empty ones. */
export async function renderScreen(screen: ComponentType, params?: object) {
  await render(
    <Provider store={getStore()}>
      <QueryClientProvider client={queryClient}>
        <NavigationContainer ref={rootNavigationRef}>
          <Stack.Navigator screenOptions={NO_HEADER}>
            <Stack.Screen component={screen} initialParams={params} name="Start" />
            {TARGETS.map(name => (
              <Stack.Screen component={Target} key={name} name={name} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </QueryClientProvider>
    </Provider>,
  );
}

/** The screen that is open by now, with its parameters. */
export async function findOpenScreen() {
  await act(async () => undefined);
  const { name, params } = getCurrentRouteData() ?? {};
  return [name, params];
}
