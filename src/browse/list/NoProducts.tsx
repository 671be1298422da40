import { View } from 'react-native';

import { savedSearchesTexts } from '@/localization/texts/savedSearchesTexts';
import { searchSortFilterTexts } from '@/localization/texts/searchSortFilterTexts';
import { SharedStyles } from '@/styles/layout';

import { SearchNoResults } from '../search/modal/SearchNoResults';
import { SearchResultsBox } from './SearchResultsBox';

/** In place of the products of a list that has none: why, and where to go on. */
export const NoProducts = ({ isFiltered }: { isFiltered: boolean }) => (
  <View style={SharedStyles.fullContainer}>
    <SearchResultsBox
      text={isFiltered ? searchSortFilterTexts.noResultWithFilters : savedSearchesTexts.emptySavedSearchMsg}
    />
    <SearchNoResults />
  </View>
);
