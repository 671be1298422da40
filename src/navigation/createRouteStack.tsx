import type { ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';

import type { LazyScreen } from './lazyScreen';
import { screenStackProps } from './screenStack';

type Route<Params> = {
  screen: ComponentType | LazyScreen;
  /**
   * What the route's header and behaviour have beyond the defaults of all stacks. Functions among them are made once: a
   * new one has the screen's frame render with every step in its stack, also beneath other screens.
   */
  options?: (params: Params) => StackNavigationOptions;
};

/** The routes of a stack, by their names. */
export type RouteTable<Params extends object> = { [Name in keyof Params]: Route<Params[Name]> };

/** The same for the main stack, which links from outside can name too: they open only what needs no parameters. */
export type RootStackTable<Params extends object> = {
  [Name in keyof Params]: Route<Params[Name]> &
    (undefined extends Params[Name] ? { needsParams?: false } : { needsParams: true });
};

/** Makes a navigator of a table of routes. */
export function createRouteStack<Params extends object>(routes: RouteTable<Params>) {
  const Stack = createStackNavigator<ParamListBase>();
  const screens = Object.entries<Route<never>>(routes).map(([name, { screen, options }]) => (
    <Stack.Screen
      component={screen}
      key={name}
      name={name}
      options={options && (({ route }) => options(route.params as never))}
    />
  ));
  return ({ initialRouteName }: { initialRouteName: keyof Params & string }) => (
    <Stack.Navigator {...screenStackProps} initialRouteName={initialRouteName}>
      {screens}
    </Stack.Navigator>
  );
}
