import type { CheckoutResponse } from '@/checkout/services/order';
import { recoverCheckoutFromExistingCheckout } from '@/checkout/services/orderRequests';
import { useBagId, useIsUserLoggedIn } from '@/session/hooks';

import { useCheckoutState } from './CheckoutProvider';

type Options = { usePromoCode: boolean; email?: string };

/** Creates a new order with the choices of one that can't be used any more. The caller has to store it. */
export function useRecreateOrder() {
  const bagId = useBagId();
  const isLoggedIn = useIsUserLoggedIn();
  const checkout = useCheckoutState();
  return (existingCheckout: CheckoutResponse, { usePromoCode, email = checkout.email }: Options) =>
    recoverCheckoutFromExistingCheckout({ bagId, existingCheckout, isLoggedIn, email, usePromoCode });
}
