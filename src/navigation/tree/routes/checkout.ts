import { wordToTitleCase } from '@/localization/format/names';
import { cartTexts } from '@/localization/texts/cartTexts';

import { lazyScreen } from '../../lazyScreen';
import type { NestedTarget } from '../../routeParams';
import type { RootStackTable } from '../../routeTable';
import { standIn } from './standIns';

declare module '@/navigation/routeParams' {
  interface RootStackRoutes {
    CheckoutStackNavigator: NestedTarget | undefined;
    NewCheckoutStackNavigator: NestedTarget | undefined;
  }
}

export const checkoutRoutes: RootStackTable<'CheckoutStackNavigator' | 'NewCheckoutStackNavigator'> = {
  // It will bring headers of its own; until then this one leads back.
  CheckoutStackNavigator: {
    screen: standIn,
    options: () => ({ headerTitle: wordToTitleCase(cartTexts.checkout) }),
  },
  NewCheckoutStackNavigator: {
    screen: lazyScreen(
      async () => (await import('@/checkout/new/NewCheckoutStackNavigator')).NewCheckoutStackNavigator,
    ),
    options: () => ({ headerShown: false }),
  },
};
