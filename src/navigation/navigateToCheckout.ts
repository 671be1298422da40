import { getFirstStep } from '@/checkout/classic/routes';
import type { ClassicCheckoutParams } from '@/checkout/classic/routes';
import { isNewCheckoutEnabled } from '@/checkout/services/isNewCheckoutEnabled';

import { rootNavigate } from './rootNavigation';

/** Opens the one-page checkout again, also where that of an earlier order still lies under other screens. */
export const openNewCheckout = (name: 'CheckoutRootScreen' | 'NewOrderConfirmationScreen'): void =>
  rootNavigate('NewCheckoutStackNavigator', { state: { routes: [{ name }] } });

/** The same for the checkout that goes step by step. */
export const openClassicCheckout = <Name extends keyof ClassicCheckoutParams>(
  name: Name,
  params?: ClassicCheckoutParams[Name],
): void => rootNavigate('CheckoutStackNavigator', { state: { routes: [{ name, params }] } });

export function navigateToCheckout(): void {
  if (isNewCheckoutEnabled()) openNewCheckout('CheckoutRootScreen');
  else openClassicCheckout(getFirstStep());
}
