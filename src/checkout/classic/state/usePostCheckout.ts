import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';

import { getTokens } from '@/checkout/services/instruments';
import { tellOfChangedBag, useNeedsNewOrder } from '@/checkout/services/orderedBag';
import { applyCodeAgain, postCheckout } from '@/checkout/services/orderRequests';
import { useLeaveWithEmptyBag } from '@/checkout/services/useLeaveWithEmptyBag';
import { getFirstStep, openClassicCheckout } from '@/navigation/navigateToCheckout';
import { useClassicCheckoutNavigation } from '@/navigation/screenNavigation';
import { useBagId, useIsUserLoggedIn, useUserId } from '@/session/hooks';

import { useCheckoutContext, useCheckoutState } from './CheckoutProvider';
import { actionSetCheckoutData, actionSetCheckoutError, setPaymentTokens } from './checkoutReducer';
import { useConfirmation } from './useConfirmation';
import { useTellRefusal } from './useRecreateOrder';

/**
 * Begins the checkout again for another shopper, who has another bag, and for one whose bag has changed, on another phone
 * say. A payment that is under way is finished first.
 */
function useFollowBag(orderedBagId: string, isBusy: boolean, keepTyped: () => void) {
  const { checkoutData } = useCheckoutState();
  // Stories show the steps without the checkout around them.
  const checkout = useClassicCheckoutNavigation().getParent();
  const bagId = useBagId();
  const hasBagChanged = useNeedsNewOrder(checkoutData);
  const isLoggedIn = useIsUserLoggedIn();
  const mustBeginAgain = (bagId !== orderedBagId || hasBagChanged) && !isBusy;

  const beginAgain = useEffectEvent(() => {
    // Not while a product page lies over the checkout.
    if (!mustBeginAgain || checkout?.isFocused() === false) return;
    // The new form is there before this one is left.
    keepTyped();
    // After a login in another tab, the account's bag is ordered too.
    if (hasBagChanged || isLoggedIn) tellOfChangedBag();
    openClassicCheckout(getFirstStep());
  });
  useEffect(() => beginAgain(), [mustBeginAgain]);
  useEffect(() => checkout?.addListener('focus', () => beginAgain()), [checkout]);
}

/** Creates the order of the first step, and fetches the saved cards for a later one. */
export function usePostCheckout(keepTyped: () => void) {
  const { checkoutState, dispatch } = useCheckoutContext();
  const isLoggedIn = useIsUserLoggedIn();
  const userId = useUserId();
  const [bagId] = useState(useBagId());
  const { isBusy, thankIfPaid } = useConfirmation();
  const tellRefusal = useTellRefusal();
  // While the outcome of a payment is unknown, the bag may be another one because the order was paid.
  const mustStay = isBusy || !!checkoutState.chargeId;
  const isLeaving = useLeaveWithEmptyBag(mustStay, checkoutState.error);
  useFollowBag(bagId, mustStay, keepTyped);

  const createOrder = async () => {
    dispatch({ type: 'SET_CHECKOUT_LOADING' });
    try {
      const order = await postCheckout({ bagIdOrItemList: bagId });
      dispatch(actionSetCheckoutData(await applyCodeAgain(order, tellRefusal)));
    } catch {
      // A paid bag is empty, so no order can be created from it.
      if (!(await thankIfPaid())) dispatch(actionSetCheckoutError(true));
    }
  };
  const begin = useEffectEvent(createOrder);
  useEffect(() => void begin(), []);

  const { data: tokens } = useQuery({
    // The user id keeps one account's cards from being offered to the next.
    queryKey: ['payment-tokens', userId],
    queryFn: getTokens,
    enabled: isLoggedIn,
    gcTime: 0,
  });

  useEffect(() => {
    if (tokens) dispatch(setPaymentTokens(tokens));
  }, [dispatch, tokens]);

  return { refetchCheckout: createOrder, thankIfPaid, isLeaving };
}
