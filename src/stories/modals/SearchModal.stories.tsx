import { useToggleSearchVisibility } from '@/browse/search/hooks';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';

import { makeStoryWithNavigation } from '../navigation/makeStoryWithNavigation';
import { ProductDetailsScreenStoryConfig, SearchResultsScreenStoryConfig } from '../navigation/routes';

export default { title: 'Modals' };

/** The search modal itself is rendered by the navigation container, as in the app. */
function SearchToggler() {
  const toggleSearch = useToggleSearchVisibility();
  return (
    <MKContainer>
      <MKButton backgroundColor="black" onPress={() => toggleSearch()} text="Toggle" useDefaults />
    </MKContainer>
  );
}

export const SearchModal = makeStoryWithNavigation([
  { name: 'SearchModal', component: SearchToggler },
  SearchResultsScreenStoryConfig,
  ProductDetailsScreenStoryConfig(),
]);
