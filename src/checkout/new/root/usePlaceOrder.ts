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

/** Places the order and follows its payment. The checkout can't be left while the order is being paid. */
export function usePlaceOrder() {
  const navigation = useNewCheckoutNavigation();
  const setAlertProps = useSetAlertProps();
  const userId = useUserId();
  const email = useUserEmail();
  const isLoggedIn = useIsUserLoggedIn();
  const [stage, setStage] = useState<'open' | 'placing' | 'placed'>('open');
  const { isLoading, hasCharge, error } = useCheckoutStore(
    useShallow(state => ({ isLoading: state.isLoading, hasCharge: !!state.charge, error: state.error })),
  );
  const isPaying = stage === 'placing' || (hasCharge && isLoading);

  useDisableNav(isPaying);
  // With a charge the bag may be empty because the order was paid, which has to be found out, and thanked for, first.
  useLeaveWithEmptyBag(isLoading || stage !== 'open' || hasCharge, error === 'fatal');
  useEffect(() => {
    // `replace`, so that the back button doesn't lead to a paid order.
    if (stage === 'placed') navigation.replace('NewOrderConfirmationScreen');
  }, [stage, navigation]);

  const outcomes = {
    onSuccess: () => setStage('placed'),
    onError: (reason?: string) => {
      setStage('open');
      const subtitle = reason || texts.placeOrderErrorAlertProps.subtitle;
      setAlertProps({ ...texts.placeOrderErrorAlertProps, subtitle });
    },
  };

  /** Locks the order without a gap: another shopper, or an empty bag, would lead away from the thanks. */
  const follow = async (payment: Promise<void>) => {
    setStage('placing');
    try {
      await payment;
    } finally {
      // Still "placing" here means that the shopper has cancelled, or pays on the provider's page.
      setStage(reached => (reached === 'placing' ? 'open' : reached));
    }
  };

  /** After a failure the button repeats the failed step. */
  const pressButton = async () => {
    // Another page is sliding over this one.
    if (!navigation.isFocused()) return;
    const checkout = useCheckoutStore.getState();
    if (checkout.error === 'patch') return checkout.patchCheckout(isLoggedIn);
    if (checkout.error === 'fetchCharges') return follow(checkout.verifyCheckoutChargeStatus(outcomes));

    const { checkoutData, selectedPaymentMethod, shippingAddress } = checkout;
    Bugsnag.leaveBreadcrumb('Place Order', { paymentMethod: selectedPaymentMethod?.method ?? '' });
    if (checkoutData) postBluecoreAndDYEvents(checkoutData, shippingAddress?.email ?? email);
    await follow(checkout.placeOrder({ userId, ...outcomes, onWebViewRedirect: () => undefined }));
  };

  // Busy until the confirmation has replaced this page.
  return { isBusy: isPaying || stage === 'placed', pressButton, outcomes, follow };
}
