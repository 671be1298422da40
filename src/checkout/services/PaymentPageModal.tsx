import { useEffect, useRef, useState } from 'react';

import { WebViewModal } from '@/components/organisms/modals/WebViewModal';
import { isAbsoluteUrl } from '@/utils/isAbsoluteUrl';

import { getRedirectEnd } from './redirectPage';
import type { PageEnd } from './redirectPage';

type Props = {
  visible: boolean;
  redirectUrl?: string;
  title?: string;
  /** `end` is what the provider itself reports. A page that the shopper has closed doesn't mean an unpaid order. */
  onClose: (end?: PageEnd) => void;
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
  const close = (end?: PageEnd) => {
    if (!isOpen.current) return;
    isOpen.current = false;
    onClose(end);
  };

  /** Hides the shop's own page, which the provider leads to, while the window slides away. */
  const [finishedUrl, setFinishedUrl] = useState('');
  const followPage = (page: { url: string }) => {
    const end = getRedirectEnd(page.url);
    if (!end) return;
    setFinishedUrl(url);
    close(end);
  };

  return (
    <WebViewModal
      mkModalProps={{ visible, navTitle: title, onRequestClose: () => close() }}
      url={url}
      webViewProps={{
        containerStyle: { opacity: url === finishedUrl ? 0 : 1 },
        onNavigationStateChange: followPage,
      }}
    />
  );
}
