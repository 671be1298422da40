import { SearchNoResults } from '@/browse/list/NoProducts';

import { makeStoryWithNavigation } from '../navigation/makeStoryWithNavigation';
import { ProductListingsScreenStoryConfig, SearchResultsScreenStoryConfig } from '../navigation/routes';

export default { title: 'Atoms' };

/** The banners lead to search results. */
export const EmptySearches = makeStoryWithNavigation([
  { name: 'SearchNoResults', component: SearchNoResults, options: { title: 'Search No Results' } },
  ProductListingsScreenStoryConfig,
  SearchResultsScreenStoryConfig,
]);

EmptySearches.storyName = 'Empty Searches With Suggestions';
