import { createStackNavigator } from '@react-navigation/stack';

import type { RootStackParams } from '../routeParams';
import { screenStackProps } from '../screenStack';
import { INITIAL_SCREENS } from './initialScreens';
import { rootRoutes } from './rootRoutes';

const Stack = createStackNavigator<RootStackParams>();

const routeNames = Object.keys(rootRoutes) as (keyof RootStackParams)[];

/** The main stack: the home tabs, and every screen that covers them. */
export const RootStack = () => (
  <Stack.Navigator {...screenStackProps} initialRouteName={INITIAL_SCREENS.Root}>
    {routeNames.map(name => {
      const { screen, options } = rootRoutes[name];
      return (
        <Stack.Screen
          component={screen}
          key={name}
          name={name}
          options={options && (({ route }) => options(route.params as never))}
        />
      );
    })}
  </Stack.Navigator>
);
