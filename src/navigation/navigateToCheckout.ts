import type { ClassicCheckoutParams } from '@/checkout/classic/routes';
import { isNewCheckoutEnabled } from '@/checkout/services/isNewCheckoutEnabled';
import { getCatalogRegion, getLanguage } from '@/localization/locale';
import { getUserFlags } from '@/session/slices/flags';
import { getStoreState } from '@/store/getStore';

import { rootNavigate } from './rootNavigation';

/** Opens a new one-page checkout, even if an earlier one is still open below other screens. */
export const openNewCheckout = (name: 'CheckoutRootScreen' | 'NewOrderConfirmationScreen'): void =>
  rootNavigate('NewCheckoutStackNavigator', { state: { routes: [{ name }] } });

/** The same for the classic checkout. */
export const openClassicCheckout = <Name extends keyof ClassicCheckoutParams>(
  name: Name,
  params?: ClassicCheckoutParams[Name],
): void => rootNavigate('CheckoutStackNavigator', { state: { routes: [{ name, params }] } });

/** The step of the classic checkout that asks for the address. Addresses in China are written differently. */
export const getFirstStep = () =>
  getCatalogRegion() === 'CN' ? 'CNCheckoutFormScreen' : 'DomesticCheckoutFormScreen';

/** Whoever reads Chinese agrees to the terms before buying. The bag asks for it. */
export const lacksConsent = (): boolean =>
  getLanguage() === 'zh' && !getUserFlags(getStoreState().user).hasAcceptedPrivacyTOC;

export function navigateToCheckout(): void {
  if (lacksConsent()) rootNavigate('CartScreen');
  else if (isNewCheckoutEnabled()) openNewCheckout('CheckoutRootScreen');
  else openClassicCheckout(getFirstStep());
}
