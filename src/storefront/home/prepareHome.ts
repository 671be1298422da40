import { queryClient } from '@/api/queryClient';

import { homeContentQuery } from './homeContent';

/** As often as the tab itself would. */
const RETRIES = 3;

/** Asks for what the home tab needs, while the app is still on its way there. */
export function prepareHome(): Promise<unknown> {
  void queryClient.prefetchQuery({ ...homeContentQuery, retry: RETRIES });
  // Whoever opens the tab tells of a failure.
  return import('./HomeScreen').catch(() => undefined);
}
