import type { ReactNode, Ref } from 'react';

import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { MKContainer } from '@/components/atoms/MKContainer';
import type { MKContainerProps } from '@/components/atoms/MKContainer';
import { RoomAtEnd } from '@/components/atoms/PageEnd';
import type { NavRightProps } from '@/components/molecules/header/NavRightElement';
import { WebView } from '@/platform/webView';
import type { WebViewHandle, WebViewProps } from '@/platform/webView/types';

import { MKModal } from './MKModal';
import type { MKModalProps } from './MKModal';

interface WebViewModalProps {
  /** The web view itself, to run scripts in the page. */
  ref?: Ref<WebViewHandle>;
  url: string;
  headers?: Record<string, string>;
  webViewProps?: Partial<WebViewProps>;
  mkModalProps?: MKModalProps;
  mkContainerProps?: MKContainerProps;
  navRightProps?: NavRightProps;
  /** Rendered after the page. */
  children?: ReactNode;
}

/** A web page in a window of its own. */
export const WebViewModal = ({
  ref,
  url,
  headers,
  webViewProps,
  mkModalProps,
  mkContainerProps,
  navRightProps,
  children,
}: WebViewModalProps) => (
  <MKModal navRightProps={navRightProps} presentationStyle="pageSheet" {...mkModalProps}>
    <MKContainer {...mkContainerProps}>
      <WebView
        aria-label={mkModalProps?.navTitle}
        javaScriptEnabled
        // Never shows an earlier page while the next one loads.
        key={url}
        ref={ref}
        renderLoading={() => <FullHeightLoading />}
        source={{ uri: url, headers }}
        startInLoadingState
        userAgent="mk-mobile-app"
        {...webViewProps}
      />
      <RoomAtEnd />
    </MKContainer>
    {children}
  </MKModal>
);
