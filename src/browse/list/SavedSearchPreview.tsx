import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { savedSearchesTexts } from '@/localization/texts/savedSearchesTexts';
import { SharedStyles } from '@/styles/layout';

import { ProductFlatList } from '../grid/ProductFlatList';
import { ErrorFetching } from './ErrorFetching';
import { useListing } from './useListing';
import type { InitialChoice, ListedProducts } from './useListing';
import { getListingKey, getSearchName } from './useSavedListing';

const SHOWN_PRODUCTS = 4;

type Props = ListedProducts &
  InitialChoice & {
    /** Called with the key of the saved search. */
    onPressSeeAll: (savedSearchKey: string) => void;
    containerStyle?: StyleProp<ViewStyle>;
  };

const NoResults = () => (
  <MKText
    hOrP="h"
    size={8}
    style={styles.empty}
    text={savedSearchesTexts.emptySavedSearchMsg}
    textAlign="center"
  />
);

/** The first products of a saved search, and the way to all of them. */
export function SavedSearchPreview({ onPressSeeAll, containerStyle, ...products }: Props) {
  const listing = useListing(products);
  const { entries, total = 0, query, isLoading, isRefreshing, refresh } = listing;
  if (query.isLoadingError) {
    return (
      <ErrorFetching
        hideSearchBox
        isForSavedSearches
        isRefreshing={isRefreshing}
        onRefresh={() => void refresh()}
        searchKeyword={getSearchName(products)}
      />
    );
  }
  const { seeAll, results } = savedSearchesTexts;
  return (
    <View style={[SharedStyles.backgroundWhite, containerStyle]}>
      <ProductFlatList
        data={entries.slice(0, SHOWN_PRODUCTS)}
        ListEmptyComponent={isLoading ? <FullHeightLoading style={styles.loading} /> : NoResults}
        scrollEnabled={false}
      />
      {entries.length > 0 && (
        <MKButton
          onPress={() => onPressSeeAll(getListingKey(products, listing))}
          text={total > 1 ? `${seeAll} ${total} ${results}` : `${seeAll} ${results}`}
          useDefaults
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { paddingVertical: 40 },
  /** About as high as the products that are to come. */
  loading: { height: 360 },
});
