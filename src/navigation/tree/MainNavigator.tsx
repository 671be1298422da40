import { createStackNavigator } from '@react-navigation/stack';
import { useEffect } from 'react';

import { Icons } from '@/assets/icons';
import { BACK_ARROW } from '@/components/molecules/header/NavLeftElement';
import { preparePicture } from '@/platform/picture';
import { whenIdle } from '@/utils/whenIdle';

import { createRouteStack } from '../createRouteStack';
import type { MainParams, RootStackParams } from '../routeParams';
import { INITIAL_SCREENS } from './homeTabRoutes';
import { loyaltyWelcomeScreen } from './routes/loyalty';
import { rootRoutes } from './rootRoutes';

const Stack = createStackNavigator<MainParams>();

const MainStack = createRouteStack<RootStackParams>(rootRoutes);

/** The main stack: the home tabs, and every screen that covers them. */
const RootStack = () => <MainStack initialRouteName={INITIAL_SCREENS.Root} />;

/** Preloaded, so that the back arrow is visible even if the network is lost. */
const WAYS_BACK = [Icons[BACK_ARROW], Icons.closeX];

/** Preloaded, because home, lists, products and the bag would show them later than the texts around them. */
const NEXT_ICONS = [
  Icons.logo,
  Icons.blackSearch,
  Icons.heartEmpty,
  Icons.heartFilled,
  Icons.bag,
  Icons.tabNavHomeFilled,
  Icons.tabNavShoe,
  Icons.tabNavAccount,
  Icons.mkPlaceholder,
  Icons.grayRightArrow,
  Icons.grayDownArrow,
  Icons.minus,
  Icons.sizeRuler,
  Icons.filter,
  Icons.sort,
  Icons.bookmark,
  Icons.paperAirplaneShare,
  Icons.authentic,
  Icons.truck,
  Icons.return,
  Icons.plus,
];

/** Preloads the code of the other screens one by one when the first one is open. */
function preloadScreens(): () => void {
  let isNeeded = true;
  const load = async () => {
    WAYS_BACK.forEach(preparePicture);
    for (const { screen } of Object.values(rootRoutes)) {
      await whenIdle();
      if (!isNeeded) return;
      // A screen that could not be loaded now is loaded when it's opened.
      if ('preload' in screen) await screen.preload().catch(() => undefined);
    }
    NEXT_ICONS.forEach(preparePicture);
  };
  void load();
  return () => {
    isNeeded = false;
  };
}

export function MainNavigator() {
  useEffect(preloadScreens, []);
  return (
    <Stack.Navigator
      initialRouteName="RootStack"
      screenOptions={{ headerShown: false, presentation: 'modal' }}>
      <Stack.Screen component={RootStack} name="RootStack" />
      <Stack.Screen component={loyaltyWelcomeScreen} name="LoyaltyWelcomeScreen" />
    </Stack.Navigator>
  );
}
