import { useShallow } from 'zustand/react/shallow';

import { PaymentPageModal } from '@/checkout/services/PaymentPageModal';
import type { PageEnd } from '@/checkout/services/redirectPage';

import { getPaymentTitle } from '../rows/cards';
import { useCheckoutStore } from '../store/useCheckoutStore';

type Props = {
  onSuccess: () => void;
  onError: () => void;
  /** Keeps the order locked until it is known how the payment ended. */
  follow: (payment: Promise<void>) => Promise<void>;
};

export function PaymentWebViewModal({ follow, ...outcomes }: Props) {
  const payment = useCheckoutStore(
    useShallow(state => ({
      visible: state.paymentWebViewIsVisible,
      redirectUrl: state.charge?.redirectUrl,
      title: getPaymentTitle(state.selectedPaymentMethod?.method),
    })),
  );
  const close = (end?: PageEnd) => {
    const checkout = useCheckoutStore.getState();
    checkout.setPaymentWebViewIsVisible(false);
    if (end === 'cancelled') void checkout.resetCheckout();
    else void follow(checkout.verifyCheckoutChargeStatus({ ...outcomes, isFinished: end === 'finished' }));
  };
  return <PaymentPageModal {...payment} onClose={close} />;
}
