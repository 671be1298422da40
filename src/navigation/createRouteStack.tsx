import type { ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';

import type { LazyScreen } from './lazyScreen';
import { screenStackProps } from './screenStack';

type Route<Params> = {
  screen: ComponentType | LazyScreen;
  /**
   * Options of the route, in addition to the defaults of all stacks. They are created once, because a new function in
   * them would make the screen's header render at every navigation step, even while it is covered.
   */
  options?: (params: Params) => StackNavigationOptions;
};

/** The routes of a stack, by their names. */
export type RouteTable<Params extends object> = { [Name in keyof Params]: Route<Params[Name]> };

/** The same for the main stack. Links can open its routes by name, but only those without parameters. */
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
