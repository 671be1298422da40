import type { RootStackTable } from '../../routeTable';
import { standIn } from './standIns';

declare module '@/navigation/routeParams' {
  interface RootStackRoutes {
    /** An absolute address, and the title above the page. */
    WebViewScreen: { url: string; label: string };
  }
}

export const webViewRoutes: RootStackTable<'WebViewScreen'> = {
  WebViewScreen: { screen: standIn, needsParams: true, options: ({ label }) => ({ title: label }) },
};
