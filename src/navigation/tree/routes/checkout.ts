import { lazyScreen } from '../../lazyScreen';
import type { NestedTarget } from '../../routeParams';
import type { RootStackTable } from '../../routeTable';

declare module '@/navigation/routeParams' {
  interface RootStackRoutes {
    CheckoutStackNavigator: NestedTarget | undefined;
    NewCheckoutStackNavigator: NestedTarget | undefined;
  }
}

export const checkoutRoutes: RootStackTable<'CheckoutStackNavigator' | 'NewCheckoutStackNavigator'> = {
  CheckoutStackNavigator: {
    screen: lazyScreen(
      async () => (await import('@/checkout/classic/CheckoutStackNavigator')).CheckoutStackNavigator,
    ),
    options: () => ({ headerShown: false }),
  },
  NewCheckoutStackNavigator: {
    screen: lazyScreen(
      async () => (await import('@/checkout/new/NewCheckoutStackNavigator')).NewCheckoutStackNavigator,
    ),
    options: () => ({ headerShown: false }),
  },
};
