import { queryClient } from '@/api/queryClient';

import { contentQuery } from '../content/contentQuery';

/** The query for the home tab's content. Content that `prepareHome` has just fetched is not fetched again. */
export const homeContentQuery = {
  ...contentQuery('mobile-home-content', 'mobile-home-v2'),
  staleTime: 10000,
};

/** Preloads the home tab's content and code. Resolves when the code has loaded. */
export async function prepareHome(): Promise<void> {
  const content = queryClient.prefetchQuery(homeContentQuery);
  try {
    const { prepareFirstPicture } = await import('./HomeScreen');
    void content.then(prepareFirstPicture);
  } catch {
    // The tab itself shows the error.
  }
}
