import { lazyScreen } from '../../lazyScreen';
import type { RootStackTable } from '../../routeTable';

declare module '@/navigation/routeParams' {
  interface RootStackRoutes {
    /** An absolute address, and the title above the page. */
    WebViewScreen: { url: string; label: string };
  }
}

export const webViewRoutes: RootStackTable<'WebViewScreen'> = {
  WebViewScreen: {
    screen: lazyScreen(async () => (await import('../../webView/WebViewScreen')).WebViewScreen),
    needsParams: true,
    options: ({ label }) => ({ title: label }),
  },
};
