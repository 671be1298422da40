import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { BottomTabBarButtonProps, BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { PlatformPressable } from '@react-navigation/elements';
import { useIsFocused } from '@react-navigation/native';
import { startTransition, useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { Page } from '@/components/atoms/PageEnd';
import { useDoesPressCount } from '@/components/atoms/useDoesPressCount';
import { getLanguage } from '@/localization/locale';
import { homeTabTexts } from '@/localization/texts/homeTabTexts';
import { IOS } from '@/platform/device';
import { afterPressedLook, LASTING_LOOK } from '@/platform/taps/pressedLook';
import { Colors } from '@/styles/colors';
import { BORDER_COLOR, SharedStyles } from '@/styles/layout';
import { whenIdle } from '@/utils/whenIdle';

import type { HomeTabParams } from '../routeParams';
import { homeTabRoutes, INITIAL_SCREENS } from './homeTabRoutes';
import { styleWhenCovered } from '../styleWhenCovered';
import { TabBarIcon } from './TabBarIcon';

const Tabs = createBottomTabNavigator<HomeTabParams>();

const tabNames = Object.keys(homeTabRoutes) as (keyof HomeTabParams)[];

const BAR_STYLE = { backgroundColor: Colors.white, borderTopColor: BORDER_COLOR, borderTopWidth: 1 };

/** Dims while pressed, except on iOS, where tabs don't. */
function TabButton({ onPress, ...rest }: BottomTabBarButtonProps) {
  const doesCount = useDoesPressCount(0);
  return (
    <PlatformPressable
      {...rest}
      {...LASTING_LOOK}
      onPress={event => doesCount(event as GestureResponderEvent) && afterPressedLook(() => onPress?.(event))}
      pressOpacity={IOS ? 1 : 0.7}
    />
  );
}

const commonOptions: BottomTabNavigationOptions = {
  headerShown: false,
  lazy: false,
  tabBarActiveTintColor: Colors.red,
  tabBarButton: props => <TabButton {...props} />,
  tabBarInactiveTintColor: Colors.steel,
  tabBarStyle: BAR_STYLE,
};

/** Leaves the bar room for a label below the icon. */
const LOW_ICON = { height: 22 };
/** Room for a label beside the icon. */
const WIDE_ICON = { width: '100%', height: '100%' } as const;

function getTabOptions(routeName: keyof HomeTabParams): BottomTabNavigationOptions {
  const text = homeTabTexts[routeName];
  const isLabelBelow = getLanguage() !== 'zh';
  return {
    tabBarAccessibilityLabel: routeName,
    tabBarShowLabel: isLabelBelow,
    tabBarIconStyle: isLabelBelow ? LOW_ICON : WIDE_ICON,
    tabBarLabelPosition: 'below-icon',
    tabBarLabel: ({ focused }) => (
      <MKText
        allowFontScaling={false}
        bold={focused}
        color={focused ? 'red' : 'gray101s'}
        size={5}
        text={text}
        textAlign="center"
      />
    ),
    tabBarIcon: ({ focused }) => <TabBarIcon focused={focused} routeName={routeName} text={text} />,
  };
}

/** All tabs are mounted at the start, but the visible one renders first. */
function TabLayout({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused();
  const [isRendered, setIsRendered] = useState(isFocused);
  if (isFocused && !isRendered) setIsRendered(true);

  useEffect(() => {
    void whenIdle().then(() => startTransition(() => setIsRendered(true)));
  }, []);

  return <Page isClear>{isRendered && children}</Page>;
}

/** The four tabs that everything else opens on top of. */
export const HomeTabs = () => (
  <Tabs.Navigator
    initialRouteName={INITIAL_SCREENS.HomeTabs}
    screenLayout={({ children }) => <TabLayout>{children}</TabLayout>}
    screenOptions={tab => ({
      ...commonOptions,
      sceneStyle: [SharedStyles.backgroundWhite, styleWhenCovered(tab)],
    })}>
    {tabNames.map(name => (
      <Tabs.Screen
        component={homeTabRoutes[name].screen}
        key={name}
        name={name}
        options={getTabOptions(name)}
      />
    ))}
  </Tabs.Navigator>
);
