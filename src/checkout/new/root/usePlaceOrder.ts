import { useEffect, useState } from 'react';
import { useShallow } from 'zustand/react/shallow';

import { Bugsnag } from '@/analytics/crashReports/Bugsnag';
import { postBluecoreAndDYEvents } from '@/checkout/services/purchaseEvents';
import { useLeaveWithEmptyBag } from '@/checkout/services/useLeaveWithEmptyBag';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { useNewCheckoutNavigation } from '@/navigation/screenNavigation';
import { useDisableNav } from '@/navigation/useDisableNav';
import { useIsUserLoggedIn, useUserEmail, useUserId } from '@/session/hooks';

import { useCheckoutStore } from '../store/useCheckoutStore';
import { texts } from '../texts';

/** The way from the press on the button to a paid order. Nobody leaves while it is being paid. */
export function usePlaceOrder() {
  const navigation = useNewCheckoutNavigation();
  const setAlertProps = useSetAlertProps();
  const userId = useUserId();
  const email = useUserEmail();
  const isLoggedIn = useIsUserLoggedIn();
  const [stage, setStage] = useState<'open' | 'placing' | 'placed'>('open');
  const { isLoading, hasCharge } = useCheckoutStore(
    useShallow(state => ({ isLoading: state.isLoading, hasCharge: !!state.charge })),
  );
  const isPaying = stage === 'placing' || (hasCharge && isLoading);

  useDisableNav(isPaying);
  useLeaveWithEmptyBag(isLoading || stage !== 'open');
  useEffect(() => {
    // The checkout gives way to the confirmation: nothing leads back to an order that is paid.
    if (stage === 'placed') navigation.replace('NewOrderConfirmationScreen');
  }, [stage, navigation]);

  const outcomes = {
    onSuccess: () => setStage('placed'),
    onError: () => {
      setStage('open');
      setAlertProps(texts.placeOrderErrorAlertProps);
    },
  };

  /** After a failure the button tries the last step again. */
  const pressButton = async () => {
    const checkout = useCheckoutStore.getState();
    if (checkout.error === 'patch') return checkout.patchCheckout(isLoggedIn);
    if (checkout.error === 'fetchCharges') return checkout.verifyCheckoutChargeStatus(outcomes);

    const { checkoutData, selectedPaymentMethod, shippingAddress } = checkout;
    Bugsnag.leaveBreadcrumb('Place Order', { paymentMethod: selectedPaymentMethod?.method ?? '' });
    if (checkoutData) postBluecoreAndDYEvents(checkoutData, shippingAddress?.email ?? email);
    setStage('placing');
    await checkout.placeOrder({ userId, ...outcomes, onWebViewRedirect: () => undefined });
    // The shopper has turned back, or pays on another page.
    setStage(reached => (reached === 'placing' ? 'open' : reached));
  };

  return { isPaying, isPaid: stage === 'placed', pressButton, outcomes };
}
