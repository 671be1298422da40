import { useState } from 'react';
import type { ComponentType } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';

import type { WebViewProps } from './types';

/** The library's types resolve to no props at all. */
const AnyWebView = NativeWebView as unknown as ComponentType<WebViewProps & Record<string, unknown>>;

/**
 * The system ends a page's process when it needs the memory, as while the shopper is in the bank's app. The view stays
 * blank then, so a new one loads the page again.
 */
export function WebView(props: WebViewProps) {
  const [losses, setLosses] = useState(0);
  const renew = () => setLosses(count => count + 1);
  return (
    <AnyWebView {...props} key={losses} onContentProcessDidTerminate={renew} onRenderProcessGone={renew} />
  );
}
