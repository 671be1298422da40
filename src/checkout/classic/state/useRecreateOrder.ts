import type { CheckoutResponse } from '@/checkout/services/order';
import { recoverCheckoutFromExistingCheckout } from '@/checkout/services/orderRequests';
import type { TellRefusal } from '@/checkout/services/orderRequests';
import { cartTexts } from '@/localization/texts/cartTexts';
import { useBagId, useIsUserLoggedIn } from '@/session/hooks';

import { useCheckoutDispatch, useCheckoutState } from './CheckoutProvider';
import { actionSetFlashBanner } from './checkoutReducer';

/** Tells in the banner of the current step that a new order doesn't get the promo code of the one before. */
export function useTellRefusal(): TellRefusal {
  const dispatch = useCheckoutDispatch();
  return (text = cartTexts.promoCodeError) => dispatch(actionSetFlashBanner({ visible: true, text }));
}

/** Creates a new order with the choices of one that can't be used any more. The caller has to store it. */
export function useRecreateOrder() {
  const bagId = useBagId();
  const isLoggedIn = useIsUserLoggedIn();
  const checkout = useCheckoutState();
  const tellRefusal = useTellRefusal();
  return (existingCheckout: CheckoutResponse, email = checkout.email) =>
    recoverCheckoutFromExistingCheckout({
      bagId,
      existingCheckout,
      isLoggedIn,
      email,
      tellRefusal,
    });
}
