import { queryClient } from '@/api/queryClient';

import { homeContentQuery } from './homeContent';

/** Asks for what the home tab needs, while the app is still on its way there. Ends when its code is there. */
export async function prepareHome(): Promise<void> {
  const content = queryClient.prefetchQuery(homeContentQuery);
  try {
    const { prepareFirstPicture } = await import('./HomeScreen');
    void content.then(prepareFirstPicture);
  } catch {
    // Whoever opens the tab tells of it.
  }
}
