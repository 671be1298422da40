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

/** Opens the confirmation of a paid order from any step, and removes the steps from the back stack. */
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
   * Checks whether an earlier payment has succeeded after all, and shows its confirmation if so: nothing more may be
   * charged then. It throws when the platform can't be asked.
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
