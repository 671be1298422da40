import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useShallow } from 'zustand/react/shallow';

import { tellOfChangedBag, useNeedsNewOrder } from '@/checkout/services/orderedBag';
import { useRetryOnline } from '@/hooks/useRetryOnline';
import { useNewCheckoutNavigation } from '@/navigation/screenNavigation';
import { useBagId, useUserEmail, useUserId } from '@/session/hooks';
import { getIsRegisteredUser } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';

import { useCheckoutStore } from '../store/useCheckoutStore';

/**
 * Creates the order when the checkout opens, and a new one for another shopper or a changed bag, though not while `isBusy`
 * with a payment. Returns what tries again after a failure.
 */
export function useOrder(isBusy: boolean, onPaidBefore: () => void): () => void {
  const navigation = useNewCheckoutNavigation();
  const bagId = useBagId();
  const userId = useUserId();
  const email = useUserEmail();
  const { checkoutData, error, isLoading } = useCheckoutStore(
    useShallow(state => ({
      checkoutData: state.checkoutData,
      error: state.error,
      isLoading: state.isLoading,
    })),
  );

  const begin = () => void useCheckoutStore.getState().initialize({ bagId, userId, email, onPaidBefore });

  /** An order that was there already is made anew with all that was chosen for it. */
  const tryAgain = () => {
    const { checkoutData, resetCheckout } = useCheckoutStore.getState();
    if (checkoutData) void resetCheckout();
    else begin();
  };
  useRetryOnline(error === 'fatal', tryAgain);

  // React itself listens to the store only after the first paint.
  const [, renderBeforePaint] = useState(false);
  useLayoutEffect(
    () => useCheckoutStore.subscribe(({ isInitializing: hasBegun }) => hasBegun, renderBeforePaint),
    [],
  );
  // In a layout effect, because the store still holds the previous order, which must not be painted. Another shopper
  // needs a new order, but a running payment is finished first.
  const shopper = useRef<{ userId: number; email?: string }>(undefined);
  useLayoutEffect(() => {
    const former = shopper.current;
    if (isBusy || former?.userId === userId) return;
    shopper.current = { userId, email };
    // What was being typed on another page must not be saved for the next shopper. A new guest is the same one as before.
    if (former && former.email !== email) navigation.popTo('CheckoutRootScreen');
    // After a login in another tab the account's address, card and bag stand where the shopper had chosen others.
    if (former && email) tellOfChangedBag();
    begin();
  });

  // Not when the shopper changes, who may still be paying.
  useFocusEffect(
    useCallback(() => {
      const isMember = getIsRegisteredUser(getStoreState().user);
      void useCheckoutStore.getState().patchCheckout(isMember);
    }, []),
  );

  // On another phone, say. While the outcome of a payment is unknown, the bag may have changed because the order was paid.
  const hasBagChanged = useNeedsNewOrder(checkoutData);
  const mayFollowBag = useIsFocused() && !isBusy && (!error || error === 'patch');
  const mustFollowBag = hasBagChanged && mayFollowBag && !isLoading;
  useEffect(() => {
    // Another shopper's order may have been begun in the same moment.
    const checkout = useCheckoutStore.getState();
    if (mustFollowBag && !checkout.isLoading) void checkout.resetCheckout();
  }, [mustFollowBag]);

  return tryAgain;
}
