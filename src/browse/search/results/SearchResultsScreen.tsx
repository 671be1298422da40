import { StackActions } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { firebaseAnalytics, safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { ProductListContext } from '@/catalog/contexts';
import { useShouldShowSavedSearchToolTip, useTrackProductListView } from '@/catalog/viewHistory/hooks';
import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { useRefresh } from '@/hooks/useBusy';
import { useRootNavigation, useRootRoute } from '@/navigation/screenNavigation';

import { ErrorFetching } from '../../list/ErrorFetching';
import { ProductList } from '../../list/ProductList';
import { useHideSaveBanner } from '../../savedSearches/hooks';
import { isValidProductParams } from '../intent';
import { useProductSearchParams } from '../useProductSearchParams';

/** The results of a search. If the term means a single product, its page replaces this screen. */
export function SearchResultsScreen() {
  const { params } = useRootRoute<'SearchResultsScreen'>();
  const { searchKeyword, searchFetchParams, selectedFilters, filterData, selectedSort } = params;
  const pageKey = searchKeyword.toLowerCase();
  const shouldShowSavedSearchToolTip = useShouldShowSavedSearchToolTip(pageKey);
  useReportSearchView(searchKeyword);
  useHideSaveBanner();

  const intent = useProductSearchParams(searchKeyword);
  const { isRefreshing, refresh } = useRefresh(intent.refetch);
  const answer = intent.data;
  useOpenProduct(isValidProductParams(answer) ? Number(answer.productId) : undefined);
  if (isValidProductParams(answer)) return <FullHeightLoading />;

  const isSaved = !!searchFetchParams && !!filterData && !!selectedSort;
  if (!isSaved && intent.isLoadingError) {
    return (
      <ErrorFetching
        isRefreshing={isRefreshing}
        onRefresh={() => void refresh()}
        searchKeyword={searchKeyword}
      />
    );
  }
  return (
    <ProductListContext value="SearchResultsScreen">
      <ProductList
        initialActiveGenderSizeScale={params.activeGenderSizeScale}
        initialFilters={filterData}
        initialSelectedFilters={selectedFilters}
        initialSelectedSort={selectedSort}
        isLoadingFromSRP={!isSaved && !answer}
        isSRP
        // A new key resets filters and sort order for another search term.
        key={searchKeyword}
        searchKeywordAndParams={{
          keyword: searchKeyword,
          searchFetchParams: isSaved ? searchFetchParams : answer,
        }}
        shouldShowSavedSearchToolTip={shouldShowSavedSearchToolTip}
        showSearchBanner
      />
    </ProductListContext>
  );
}

function useOpenProduct(productId: number | undefined) {
  const navigation = useRootNavigation();
  const { key } = useRootRoute<'SearchResultsScreen'>();
  const open = useEffectEvent(() => {
    if (productId === undefined) return;
    // The shopper may have gone on: without a source, the page in front would be replaced.
    const replace = StackActions.replace('ProductDetailsScreen', { productId });
    navigation.dispatch({ ...replace, source: key, target: navigation.getState().key });
  });
  useEffect(() => open(), [productId]);
}

/** Once for each term that the screen shows. */
function useReportSearchView(searchKeyword: string) {
  const trackListView = useTrackProductListView();
  const report = useEffectEvent(() => {
    void safelyLogFirebase(
      () => firebaseAnalytics.logViewSearchResults({ search_term: searchKeyword }),
      'logViewSearchResults',
    );
    trackListView({ searchKeyword: searchKeyword.toLowerCase(), label: searchKeyword });
  });
  useEffect(() => report(), [searchKeyword]);
}
