import { isNewCheckoutEnabled } from '@/checkout/services/isNewCheckoutEnabled';

import { rootNavigate } from './rootNavigation';

/** Each way in makes a new order of the bag, also where an earlier one still lies open under other screens. */
export function navigateToCheckout(): void {
  if (!isNewCheckoutEnabled()) rootNavigate('CheckoutStackNavigator');
  else rootNavigate('NewCheckoutStackNavigator', { state: { routes: [{ name: 'CheckoutRootScreen' }] } });
}
