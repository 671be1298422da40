import { useNavigation, useRoute } from '@react-navigation/native';
import type { CompositeNavigationProp, NavigationProp, RouteProp } from '@react-navigation/native';
import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import type { StackNavigationProp } from '@react-navigation/stack';

import type { ClassicCheckoutParams } from '@/checkout/classic/routes';
import type { NewCheckoutParams } from '@/checkout/new/routes';
import type { ShopTabParams } from '@/storefront/shop/shopLayouts';

import type { HomeTabParams, RootStackParams } from './routeParams';

/**
 * Typed navigation and route hooks for each navigator. Every screen can also navigate to the main stack's routes and to
 * the home tabs.
 */
type RootNavigation = CompositeNavigationProp<
  StackNavigationProp<RootStackParams>,
  NavigationProp<HomeTabParams>
>;
type HomeTabNavigation = CompositeNavigationProp<
  BottomTabNavigationProp<HomeTabParams>,
  StackNavigationProp<RootStackParams>
>;
type ShopTabNavigation = CompositeNavigationProp<StackNavigationProp<ShopTabParams>, HomeTabNavigation>;
type ClassicCheckoutNavigation = CompositeNavigationProp<
  StackNavigationProp<ClassicCheckoutParams>,
  RootNavigation
>;
type NewCheckoutNavigation = CompositeNavigationProp<StackNavigationProp<NewCheckoutParams>, RootNavigation>;

export const useRootNavigation = () => useNavigation<RootNavigation>();
export const useHomeTabNavigation = () => useNavigation<HomeTabNavigation>();
export const useShopTabNavigation = () => useNavigation<ShopTabNavigation>();
export const useClassicCheckoutNavigation = () => useNavigation<ClassicCheckoutNavigation>();
export const useNewCheckoutNavigation = () => useNavigation<NewCheckoutNavigation>();

export const useRootRoute = <Name extends keyof RootStackParams>() =>
  useRoute<RouteProp<RootStackParams, Name>>();
export const useHomeTabsRootRoute = <Name extends keyof HomeTabParams>() =>
  useRoute<RouteProp<HomeTabParams, Name>>();
export const useClassicCheckoutRoute = <Name extends keyof ClassicCheckoutParams>() =>
  useRoute<RouteProp<ClassicCheckoutParams, Name>>();
export const useNewCheckoutRoute = <Name extends keyof NewCheckoutParams>() =>
  useRoute<RouteProp<NewCheckoutParams, Name>>();
