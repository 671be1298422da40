import { useEffect, useRef, useState } from 'react';

import { WebViewModal } from '@/components/organisms/modals/WebViewModal';
import { isAbsoluteUrl } from '@/utils/isAbsoluteUrl';

import { getRedirectEnd } from './redirectPage';

type Props = {
  visible: boolean;
  redirectUrl?: string;
  title?: string;
  /** A closed page doesn't mean an unpaid order: `isCancelled` is true only when the provider itself reports it. */
  onClose: (isCancelled: boolean) => void;
};

/** The page of a payment provider or a bank, where the shopper finishes a payment. */
export function PaymentPageModal({ visible, redirectUrl = '', title, onClose }: Props) {
  // Keeps showing the page while the window slides away.
  const [url, setUrl] = useState(redirectUrl);
  if (visible && redirectUrl !== url && isAbsoluteUrl(redirectUrl)) setUrl(redirectUrl);

  /** The web view reports the same address several times, but `onClose` must be called once. */
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = visible;
  }, [visible]);
  const close = (isCancelled: boolean) => {
    if (!isOpen.current) return;
    isOpen.current = false;
    onClose(isCancelled);
  };

  /** Hides the shop's own page, which the provider leads to, while the window slides away. */
  const [finishedUrl, setFinishedUrl] = useState('');
  const followPage = (page: { url: string }) => {
    const end = getRedirectEnd(page.url);
    if (!end) return;
    setFinishedUrl(url);
    close(end === 'cancelled');
  };

  return (
    <WebViewModal
      mkModalProps={{ visible, navTitle: title, onRequestClose: () => close(false) }}
      url={url}
      webViewProps={{
        containerStyle: { opacity: url === finishedUrl ? 0 : 1 },
        onNavigationStateChange: followPage,
      }}
    />
  );
}
