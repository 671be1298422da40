import { isNewCheckoutEnabled } from '@/checkout/services/isNewCheckoutEnabled';

import { rootNavigate } from './rootNavigation';

export const navigateToCheckout = (): void =>
  rootNavigate(isNewCheckoutEnabled() ? 'NewCheckoutStackNavigator' : 'CheckoutStackNavigator');
