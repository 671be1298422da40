import { View } from 'react-native';

import { MKBanners } from '@/components/atoms/MKBanners';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { savedSearchesTexts } from '@/localization/texts/savedSearchesTexts';
import { searchSortFilterTexts } from '@/localization/texts/searchSortFilterTexts';
import { SharedStyles } from '@/styles/layout';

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

/** An empty list, with well-known brands to go on with. */
export const EmptyProducts = ({ text }: { text: string }) => (
  <>
    <MKText size={1} text={text} textAlign="center" />
    <MKBanners />
  </>
);

/** Where a list is empty: well-known brands to go on with. */
export const SearchNoResults = () => (
  <MKContainer shouldAnimate>
    <MKScrollView>
      <MKBanners />
    </MKScrollView>
  </MKContainer>
);
