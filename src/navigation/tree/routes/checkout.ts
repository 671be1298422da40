import type { NavigatorScreenParams } from '@react-navigation/native';

import type { ClassicCheckoutParams } from '@/checkout/classic/routes';
import type { NewCheckoutParams } from '@/checkout/new/routes';

import type { RootStackTable } from '../../createRouteStack';
import { lazyScreen } from '../../lazyScreen';

export type CheckoutRoutes = {
  CheckoutStackNavigator: NavigatorScreenParams<ClassicCheckoutParams> | undefined;
  NewCheckoutStackNavigator: NavigatorScreenParams<NewCheckoutParams> | undefined;
};

export const checkoutRoutes: RootStackTable<CheckoutRoutes> = {
  CheckoutStackNavigator: {
    screen: lazyScreen(async () => (await import('@/checkout/chunk')).loadCheckoutStackNavigator()),
    options: () => ({ headerShown: false }),
  },
  NewCheckoutStackNavigator: {
    screen: lazyScreen(async () => (await import('@/checkout/chunk')).NewCheckoutStackNavigator),
    options: () => ({ headerShown: false }),
  },
};
