import { queryClient } from '@/api/queryClient';
import { lazyScreen } from '@/navigation/lazyScreen';

import { contentQuery } from '../content/contentQuery';

/** The query for the home tab's content. Content that `prepareHome` has just fetched is not fetched again. */
export const homeContentQuery = {
  ...contentQuery('mobile-home-content', 'mobile-home-v2'),
  staleTime: 10000,
};

export const homeTab = lazyScreen(async () => (await import('./HomeScreen')).HomeScreen);

/** Preloads the home tab's content and code. Resolves when the code has loaded. */
export async function prepareHome(): Promise<void> {
  const content = queryClient.prefetchQuery(homeContentQuery);
  try {
    await homeTab.preload();
    const { prepareFirstPicture } = await import('./HomeScreen');
    void content.then(prepareFirstPicture);
  } catch {
    // The tab itself shows the error.
  }
}
