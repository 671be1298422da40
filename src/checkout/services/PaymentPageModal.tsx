import { useEffect, useRef, useState } from 'react';

import { WebViewModal } from '@/components/organisms/modals/WebViewModal';
import { isAbsoluteUrl } from '@/utils/isAbsoluteUrl';

import { getRedirectEnd } from './redirectPage';

type Props = {
  visible: boolean;
  redirectUrl?: string;
  title?: string;
  /** Whoever closes the page may have paid. Only the provider itself says that nothing was. */
  onClose: (isCancelled: boolean) => void;
};

/** The page of a payment provider or a bank, where the shopper finishes a payment. */
export function PaymentPageModal({ visible, redirectUrl = '', title, onClose }: Props) {
  // The page stays in its window until that has closed.
  const [url, setUrl] = useState(redirectUrl);
  if (visible && redirectUrl !== url && isAbsoluteUrl(redirectUrl)) setUrl(redirectUrl);

  /** One address is reported several times. */
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = visible;
  }, [visible]);
  const close = (isCancelled: boolean) => {
    if (!isOpen.current) return;
    isOpen.current = false;
    onClose(isCancelled);
  };
  const followPage = (page: { url: string }) => {
    const end = getRedirectEnd(page.url);
    if (end) close(end === 'cancelled');
  };

  return (
    <WebViewModal
      mkModalProps={{ visible, navTitle: title, onRequestClose: () => close(false) }}
      url={url}
      webViewProps={{ onNavigationStateChange: followPage }}
    />
  );
}
