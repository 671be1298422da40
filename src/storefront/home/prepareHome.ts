import { queryClient } from '@/api/queryClient';

import { contentQuery } from '../content/contentQuery';

/** Under which the editors publish the home tab. What was prepared just now isn't asked for again. */
export const homeContentQuery = {
  ...contentQuery('mobile-home-content', 'mobile-home-v2'),
  staleTime: 10000,
};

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
