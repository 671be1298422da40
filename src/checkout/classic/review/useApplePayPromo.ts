/*
 * Reads a code from a feature flag on mount, puts it on the order, and writes progress and outcome
 * to the checkout's state through reducer actions.
 */
import { useEffect, useEffectEvent } from 'react';

import { putPromoCode } from '@/checkout/services/orderRequests';
import { getStringFlagValue } from '@/featureFlags/flags';

import { useCheckoutContext } from '../state/CheckoutProvider';
import {
  actionPromoError,
  actionPromoFinishedLoading,
  actionPromoLoading,
  actionSetIsApplePayPromoAutoApplied,
} from '../state/checkoutReducer';

/**
 * Applies the promo code that is reserved for Apple Pay when the review opens, so that the shopper sees the reduced
 * total.
 */
export function useApplePayPromo(): void {
  const { checkoutState, dispatch } = useCheckoutContext();
  const { checkoutData, selectedPaymentInstrument } = checkoutState;

  const apply = useEffectEvent(async () => {
    const code = getStringFlagValue('applePayAutoPromoCode');
    // An empty flag value switches the promo off, and an instrument that is already selected rules
    // it out.
    if (!code || !checkoutData || selectedPaymentInstrument) return;
    dispatch(actionPromoLoading());
    try {
      const changes = await putPromoCode(checkoutData.id, code);
      dispatch(actionSetIsApplePayPromoAutoApplied(true));
      // The answer's fields are laid over the order as it was when the request began.
      dispatch(actionPromoFinishedLoading({ ...checkoutData, ...changes }));
    } catch {
      dispatch(actionPromoError());
    }
  });
  // The empty list ties the request to the mount, so later changes to the order don't send it
  // again.
  useEffect(() => void apply(), []);
}
