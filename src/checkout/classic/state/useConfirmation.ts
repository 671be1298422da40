import type { CheckoutResponse } from '@/checkout/services/order';
import { findPaymentThatWentThrough } from '@/checkout/services/unsettledPayments';
import type { UnsettledPayment } from '@/checkout/services/unsettledPayments';
import { useClassicCheckoutNavigation } from '@/navigation/screenNavigation';
import { useLeaveWhenDone } from '@/navigation/useDisableNav';
import { useUserId } from '@/session/hooks';

import { useCheckoutContext } from './CheckoutProvider';
import {
  actionLoading,
  actionSetCheckoutData,
  actionSetEmail,
  actionSetSelectedPaymentInstrument,
} from './checkoutReducer';

/** Leads from any step to the confirmation of an order that is paid. No step stays open beneath it. */
export function useConfirmation() {
  const navigation = useClassicCheckoutNavigation();
  const userId = useUserId();
  const { checkoutState, dispatch } = useCheckoutContext();
  const isBusy = checkoutState.isLoading || checkoutState.isPromoLoading;
  const [leave, isPaid] = useLeaveWhenDone(isBusy, () => {
    const params = { checkoutContext: 'Checkout' } as const;
    navigation.reset({ index: 0, routes: [{ name: 'OrderConfirmationScreen', params }] });
  });

  const showConfirmation = () => {
    dispatch(actionLoading(false));
    leave();
  };

  /**
   * An earlier payment may have gone through after all: it is shown then, and nothing else may be charged. It fails
   * when the platform can't tell.
   */
  const showEarlierPayment = async (paying?: CheckoutResponse): Promise<UnsettledPayment | undefined> => {
    const payment = await findPaymentThatWentThrough({ userId, order: paying });
    if (!payment) return undefined;
    const { order, email, paidWith } = payment;
    const { method, instrument } = paidWith;
    dispatch(actionSetCheckoutData(order));
    dispatch(actionSetEmail(email));
    dispatch(
      actionSetSelectedPaymentInstrument(instrument ?? (method === 'ApplePay' ? undefined : { method })),
    );
    showConfirmation();
    return payment;
  };

  return { isPaid, showConfirmation, showEarlierPayment };
}
