import { useState } from 'react';
import type { ComponentType } from 'react';
import { Linking } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';

import type { WebViewProps } from './types';

/** The library's types resolve to no props at all. */
const AnyWebView = NativeWebView as unknown as ComponentType<WebViewProps & Record<string, unknown>>;

/** About other links the library would ask the system first, which denies all apps that this one hasn't declared. */
const EVERY_LINK = ['*'];
const WEB_PAGE = /^(https?|about|data|blob|file):/i;

/** The system gets links to other apps, to that of a wallet say. Without such an app the page stays as it is. */
function staysInPage({ url }: { url: string }): boolean {
  const isWebPage = WEB_PAGE.test(url);
  if (!isWebPage) Linking.openURL(url).catch(() => undefined);
  return isWebPage;
}

/**
 * The system ends a page's process when it needs the memory, as while the shopper is in the bank's app. The view stays
 * blank then, so a new one loads the page again.
 */
export function WebView(props: WebViewProps) {
  const [losses, setLosses] = useState(0);
  const renew = () => setLosses(count => count + 1);
  return (
    <AnyWebView
      {...props}
      key={losses}
      onContentProcessDidTerminate={renew}
      onRenderProcessGone={renew}
      onShouldStartLoadWithRequest={staysInPage}
      originWhitelist={EVERY_LINK}
    />
  );
}
