import type { ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PageState {
  url: string;
  loading: boolean;
  canGoBack: boolean;
  canGoForward: boolean;
}

interface PageEvent<Data> {
  nativeEvent: Data;
}

/** Calls on the page that is shown. */
export interface WebViewHandle {
  injectJavaScript(script: string): void;
  reload(): void;
  goBack(): void;
  goForward(): void;
}

/** A web page inside the app. Browsers ignore headers and user agent. */
export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  source: { uri: string; headers?: Record<string, string> };
  userAgent?: string;
  javaScriptEnabled?: boolean;
  /** A script that runs in every page that has loaded. */
  injectedJavaScript?: string;
  /** Shown until the first page has loaded. */
  renderLoading?: () => ReactElement;
  startInLoadingState?: boolean;
  onLoadStart?: () => void;
  onLoadProgress?: (event: PageEvent<PageState & { progress: number }>) => void;
  onLoadEnd?: () => void;
  /** The page has loaded. */
  onLoad?: () => void;
  onError?: (event: PageEvent<{ url: string; description: string }>) => void;
  onHttpError?: (event: PageEvent<{ url: string; statusCode: number; description: string }>) => void;
  /** Called when a navigation starts and when it ends. The same address may be reported several times. */
  onNavigationStateChange?: (state: PageState) => void;
  /** What the page sends through `window.ReactNativeWebView.postMessage`. */
  onMessage?: (event: PageEvent<{ data: string; url: string }>) => void;
  scrollEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  /** What a screen reader calls the page. */
  'aria-label'?: string;
}
