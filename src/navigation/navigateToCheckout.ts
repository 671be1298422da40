import { isNewCheckoutEnabled } from '@/checkout/services/isNewCheckoutEnabled';

import { rootNavigate } from './rootNavigation';

/** Opens the one-page checkout anew, also where that of an earlier order still lies under other screens. */
export const openNewCheckout = (name: 'CheckoutRootScreen' | 'NewOrderConfirmationScreen'): void =>
  rootNavigate('NewCheckoutStackNavigator', { state: { routes: [{ name }] } });

export function navigateToCheckout(): void {
  if (isNewCheckoutEnabled()) openNewCheckout('CheckoutRootScreen');
  else rootNavigate('CheckoutStackNavigator');
}
