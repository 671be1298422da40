import { createRouteStack } from '../createRouteStack';
import type { RootStackParams } from '../routeParams';
import { INITIAL_SCREENS } from './initialScreens';
import { rootRoutes } from './rootRoutes';

const Stack = createRouteStack<RootStackParams>(rootRoutes);

/** The main stack: the home tabs, and every screen that covers them. */
export const RootStack = () => <Stack initialRouteName={INITIAL_SCREENS.Root} />;
