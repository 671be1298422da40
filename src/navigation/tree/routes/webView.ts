import type { RootStackTable } from '../../createRouteStack';
import { lazyScreen } from '../../lazyScreen';

export type WebViewRoutes = {
  /** An absolute address, and the title above the page. */
  WebViewScreen: { url: string; label: string };
};

export const webViewRoutes: RootStackTable<WebViewRoutes> = {
  WebViewScreen: {
    screen: lazyScreen(async () => (await import('../../webView/WebViewScreen')).WebViewScreen),
    needsParams: true,
    options: ({ label }) => ({ title: label }),
  },
};
