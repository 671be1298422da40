import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { MKContainer } from '@/components/atoms/MKContainer';
import type { MKContainerProps } from '@/components/atoms/MKContainer';
import { RoomAtEnd } from '@/components/atoms/PageEnd';
import type { NavRightProps } from '@/components/molecules/header/NavRightElement';
import { useIsSafeToPress } from '@/hooks/timers';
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

/**
 * A web page in a window of its own. At first the page takes no press: it slides through the place of the button that
 * has opened it, and a second press there could pay on a provider's page.
 */
export function WebViewModal({
  ref,
  url,
  headers,
  webViewProps,
  mkModalProps,
  mkContainerProps,
  navRightProps,
  children,
}: WebViewModalProps) {
  const takesPresses = useIsSafeToPress(mkModalProps?.visible);
  return (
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
        {/* Not by a style of the page: browsers never scroll one that took no press when it was loaded. */}
        {!takesPresses && <View collapsable={false} style={StyleSheet.absoluteFill} />}
      </MKContainer>
      {children}
    </MKModal>
  );
}
