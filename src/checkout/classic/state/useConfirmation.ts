import { explainRefusedOrder } from '@/checkout/services/payments/earlierPayments';
import type { Payment } from '@/checkout/services/payments/keptPayments';
import { useClassicCheckoutNavigation } from '@/navigation/screenNavigation';
import { useLeaveWhenDone } from '@/navigation/useDisableNav';

import { useCheckoutContext } from './CheckoutProvider';
import { actionSetPaid, getIsBusy } from './checkoutReducer';

/** Opens the confirmation of a paid order from any step, and removes the steps from the back stack. */
export function useConfirmation() {
  const navigation = useClassicCheckoutNavigation();
  const { checkoutState, dispatch } = useCheckoutContext();
  const isBusy = getIsBusy(checkoutState);
  const [leave] = useLeaveWhenDone(isBusy, () => {
    const params = { checkoutContext: 'Checkout' } as const;
    navigation.reset({ index: 0, routes: [{ name: 'OrderConfirmationScreen', params }] });
  });

  const thank = (payment: Payment) => {
    dispatch(actionSetPaid(payment));
    leave();
  };

  /** An order that can't be made or changed may have been paid. Returns the payment for which the shopper is thanked. */
  const thankIfPaid = async (): Promise<Payment | undefined> => {
    const payment = await explainRefusedOrder();
    if (payment) thank(payment);
    return payment;
  };

  // The steps stay locked until the confirmation has replaced them.
  return { isBusy: isBusy || checkoutState.isPaid, thank, thankIfPaid };
}
