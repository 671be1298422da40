import { useState } from 'react';
import { useShallow } from 'zustand/react/shallow';

import { getRedirectEnd } from '@/checkout/services/redirectPage';
import { WebViewModal } from '@/components/organisms/modals/WebViewModal';
import { isAbsoluteUrl } from '@/utils/isAbsoluteUrl';

import { getPaymentTitle } from '../rows/cards';
import { useCheckoutStore } from '../store/useCheckoutStore';

type Props = { onSuccess: () => void; onError: () => void };

/** The page of a payment provider or a bank, where the shopper finishes a payment. */
export function PaymentWebViewModal({ onSuccess, onError }: Props) {
  const { visible, redirectUrl, method } = useCheckoutStore(
    useShallow(state => ({
      visible: state.paymentWebViewIsVisible,
      redirectUrl: state.charge?.redirectUrl ?? '',
      method: state.selectedPaymentMethod?.method,
    })),
  );
  // The page stays in its window until that has closed.
  const [url, setUrl] = useState(redirectUrl);
  if (visible && redirectUrl !== url && isAbsoluteUrl(redirectUrl)) setUrl(redirectUrl);

  /** Whoever closes the page may have paid. Only the provider itself says that nothing was. */
  const close = (isCancelled = false) => {
    const checkout = useCheckoutStore.getState();
    // One address is reported several times.
    if (!checkout.paymentWebViewIsVisible) return;
    checkout.setPaymentWebViewIsVisible(false);
    void (isCancelled
      ? checkout.resetCheckout()
      : checkout.verifyCheckoutChargeStatus({ onSuccess, onError }));
  };
  const followPage = ({ url }: { url: string }) => {
    const end = getRedirectEnd(url);
    if (end) close(end === 'cancelled');
  };

  return (
    <WebViewModal
      mkModalProps={{ visible, navTitle: getPaymentTitle(method), onRequestClose: () => close() }}
      url={url}
      webViewProps={{ onNavigationStateChange: followPage }}
    />
  );
}
