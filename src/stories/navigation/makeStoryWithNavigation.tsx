import type { RouteProp } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';

import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { MKImage } from '@/components/atoms/MKImage';
import { FullError } from '@/components/molecules/errors/FullError';
import { NavLeftElement } from '@/components/molecules/header/NavLeftElement';
import { MKAlertModal } from '@/components/organisms/alert/MKAlertModal';
import { screenStackProps } from '@/navigation/screenStack';
import { MKNavContainer } from '@/navigation/tree/MKNavContainer';
import { IOS } from '@/platform/device';
import { AppWithOVC } from '@/providers/startGate/AppWithOVC';
import { useIsUserInitialized, useUserProfileError } from '@/session/hooks';
import { DEFAULT_FONT_FAMILY } from '@/styles/fonts';
import { DEFAULT_HEADER_SIZES, DEFAULT_P_FONT_WEIGHT } from '@/styles/typeScales';

import type { StoryComponent } from '../browser/storyFiles';

type StoryParams = Record<string, Record<string, unknown> | undefined>;

/** A screen of a story. The other screens open it by its name. */
export type StoryRouteConfig = {
  name: string;
  component: ComponentType;
  initialParams?: Record<string, unknown>;
  options?: StackNavigationOptions | ((screen: { route: RouteProp<StoryParams> }) => StackNavigationOptions);
};

const CloseIcon = () => <MKImage image="closeX" size={15} style={{ position: 'absolute', right: 20 }} />;

/**
 * Creates a story of several screens that can open each other as in the app. The first one is shown. `isInApp` adds the
 * app's start gate, `hasModalHeader` the header of a modal window.
 */
export function makeStoryWithNavigation(
  routes: readonly [StoryRouteConfig, ...StoryRouteConfig[]],
  isInApp = false,
  hasModalHeader = false,
): StoryComponent {
  const Stack = createStackNavigator<StoryParams>();
  const options: StackNavigationOptions = {
    gestureEnabled: IOS,
    headerLeft: hasModalHeader ? () => null : () => <NavLeftElement />,
    headerRight: hasModalHeader ? () => <CloseIcon /> : undefined,
    headerTitleStyle: {
      fontFamily: DEFAULT_FONT_FAMILY,
      fontSize: DEFAULT_HEADER_SIZES.h6,
      fontWeight: DEFAULT_P_FONT_WEIGHT,
    },
  };
  const navigator = (
    <Stack.Navigator
      {...screenStackProps}
      initialRouteName={routes[0].name}
      screenOptions={{ ...screenStackProps.screenOptions, ...options }}>
      {routes.map(route => (
        <Stack.Screen key={route.name} {...route} />
      ))}
    </Stack.Navigator>
  );
  return function Navigation() {
    const hasShopper = useIsUserInitialized();
    const error = useUserProfileError();
    if (!hasShopper) return error ? <FullError /> : <FullHeightLoading />;
    return (
      <MKNavContainer>
        <MKAlertModal />
        {isInApp ? <AppWithOVC areAllServicesLoaded>{navigator}</AppWithOVC> : navigator}
      </MKNavContainer>
    );
  };
}
