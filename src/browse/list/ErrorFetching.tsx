import { StyleSheet, View } from 'react-native';

import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKButton } from '@/components/atoms/MKButton';
import { searchTexts } from '@/localization/texts/searchTexts';
import { Colors } from '@/styles/colors';
import { DEFAULT_PAD_HORIZONTAL, DEFAULT_PAD_VERTICAL, SharedStyles } from '@/styles/layout';

import { SearchResultsBox, shortenKeyword } from './SearchResultsBox';

type Props = {
  /** What could not be fetched. */
  searchKeyword?: string;
  isRefreshing: boolean;
  onRefresh: () => void;
  hideSearchBox?: boolean;
  isForSavedSearches?: boolean;
};

const RETRY_TEXT = { size: 2, fontWeight: '300' } as const;

/** Stands in for a list that could not be fetched. */
export const ErrorFetching = ({
  searchKeyword = searchTexts.product,
  isRefreshing,
  onRefresh,
  hideSearchBox = false,
  isForSavedSearches = false,
}: Props) => (
  <View style={[styles.container, isForSavedSearches && styles.preview]}>
    {!hideSearchBox && (
      <SearchResultsBox
        text={searchTexts.formatString(searchTexts.errorFetching, {
          searchName: shortenKeyword(searchKeyword),
        })}
      />
    )}
    <View style={[SharedStyles.centerAll, styles.area]}>
      {isRefreshing ? (
        <LoadingSpinner size="small" />
      ) : (
        <MKButton
          mkTextProps={RETRY_TEXT}
          onPress={onRefresh}
          style={styles.button}
          text={searchTexts.retry}
        />
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  area: { flexGrow: 1, paddingVertical: DEFAULT_PAD_VERTICAL },
  button: { paddingHorizontal: 2 * DEFAULT_PAD_HORIZONTAL },
  container: { backgroundColor: Colors.white, flexGrow: 1, width: '100%' },
  preview: { minHeight: 100 },
});
