import type { ComponentType } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';

import type { WebViewProps } from './types';

export const WebView = NativeWebView as unknown as ComponentType<WebViewProps>;
