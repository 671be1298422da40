import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';

import { useFetchBagDetails } from '@/bag/hooks';
import { getTokens } from '@/checkout/services/instruments';
import { postCheckout } from '@/checkout/services/orderRequests';
import { useLeaveWithEmptyBag } from '@/checkout/services/useLeaveWithEmptyBag';
import { getFirstStep, openClassicCheckout } from '@/navigation/navigateToCheckout';
import { createRandomId } from '@/platform/randomId';
import { useBagId, useIsUserLoggedIn, useUserId } from '@/session/hooks';

import { useCheckoutDispatch } from './CheckoutProvider';
import { actionSetCheckoutData, actionSetCheckoutError, setPaymentTokens } from './checkoutReducer';
import { useConfirmation } from './useConfirmation';

/** Creates the order once each time the checkout opens, and never automatically again. */
const ONCE = {
  gcTime: 0,
  staleTime: Infinity,
  retry: false,
  refetchOnMount: false,
  refetchOnReconnect: false,
  refetchOnWindowFocus: false,
} as const;

/** Creates the order of the first step, and fetches the saved cards for a later one. */
export function usePostCheckout(keepTyped: () => void) {
  const dispatch = useCheckoutDispatch();
  const isLoggedIn = useIsUserLoggedIn();
  const userId = useUserId();
  const [opening] = useState(createRandomId);
  const currentBagId = useBagId();
  const [bagId] = useState(currentBagId);
  const { isBusy, thankIfPaid } = useConfirmation();
  const { refetchBagDetailsAsync } = useFetchBagDetails();

  useLeaveWithEmptyBag(isBusy);
  // Another shopper begins again, with another bag. A payment that is under way is finished first.
  const mustBeginAgain = currentBagId !== bagId && !isBusy;
  const beginAgain = useEffectEvent(() => {
    // The new form is there before this one is left.
    keepTyped();
    openClassicCheckout(getFirstStep());
  });
  useEffect(() => {
    if (mustBeginAgain) beginAgain();
  }, [mustBeginAgain]);

  const order = useQuery({
    queryKey: ['checkout', { bagIdOrItemList: bagId }, opening],
    queryFn: () =>
      postCheckout({ bagIdOrItemList: bagId }).catch(async error => {
        // A paid bag is empty, so no order can be created from it: the bag may have been paid already.
        const earlier = await thankIfPaid();
        if (earlier) return earlier.order;
        // One that was bought elsewhere is empty too, which closes the checkout.
        await refetchBagDetailsAsync();
        throw error;
      }),
    ...ONCE,
  });
  const { data: tokens } = useQuery({
    // The user id keeps one account's cards from being offered to the next.
    queryKey: ['payment-tokens', userId],
    queryFn: getTokens,
    enabled: isLoggedIn,
    gcTime: 0,
  });

  const { data, isFetching, isError, refetch } = order;
  useEffect(() => {
    if (isFetching && !data) dispatch({ type: 'SET_CHECKOUT_LOADING' });
    else if (data) dispatch(actionSetCheckoutData(data));
    else if (isError) dispatch(actionSetCheckoutError(true));
  }, [dispatch, data, isFetching, isError]);

  useEffect(() => {
    if (tokens) dispatch(setPaymentTokens(tokens));
  }, [dispatch, tokens]);

  return { refetchCheckout: refetch, thankIfPaid };
}
