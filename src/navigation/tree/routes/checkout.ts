import { wordToTitleCase } from '@/localization/format/names';
import { cartTexts } from '@/localization/texts/cartTexts';

import type { NestedTarget } from '../../routeParams';
import type { RootStackTable } from '../../routeTable';
import { standIn } from './standIns';

declare module '@/navigation/routeParams' {
  interface RootStackRoutes {
    CheckoutStackNavigator: NestedTarget | undefined;
    NewCheckoutStackNavigator: NestedTarget | undefined;
  }
}

/** The checkouts will bring headers of their own; until then this one leads back. */
const options = () => ({ headerTitle: wordToTitleCase(cartTexts.checkout) });

export const checkoutRoutes: RootStackTable<'CheckoutStackNavigator' | 'NewCheckoutStackNavigator'> = {
  CheckoutStackNavigator: { screen: standIn, options },
  NewCheckoutStackNavigator: { screen: standIn, options },
};
