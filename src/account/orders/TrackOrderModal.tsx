import { useRef } from 'react';

import { WebViewModal } from '@/components/organisms/modals/WebViewModal';
import { SETTLING_TIME } from '@/platform/webView/settlingTime';
import type { WebViewHandle } from '@/platform/webView/types';
import { useUserEmail } from '@/session/hooks';

import { getTrackOrderJavascriptInjector } from './trackOrder';

type TrackOrderModalProps = {
  isVisible: boolean;
  url: string;
  navTitle: string;
  orderNumber: string;
  onRequestClose: () => void;
};

/** The shop's tracking page. A script fills in the order number and e-mail address, and submits the form. */
export function TrackOrderModal({
  isVisible,
  url,
  navTitle,
  orderNumber,
  onRequestClose,
}: TrackOrderModalProps) {
  const email = useUserEmail() ?? '';
  const page = useRef<WebViewHandle>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const lookUp = () => page.current?.injectJavaScript(getTrackOrderJavascriptInjector(email, orderNumber));
  const handleLoad = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(lookUp, SETTLING_TIME);
  };
  const close = () => {
    clearTimeout(timer.current);
    onRequestClose();
  };
  return (
    <WebViewModal
      mkModalProps={{ visible: isVisible, onRequestClose: close, navTitle }}
      ref={page}
      url={url}
      webViewProps={{ onLoad: handleLoad }}
    />
  );
}
