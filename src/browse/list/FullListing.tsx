import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { useReportUserDYEvent } from '@/analytics/personalisation/hooks';
import { FullHeightLoading } from '@/components/atoms/FullHeightLoading';
import { searchSortFilterTexts } from '@/localization/texts/searchSortFilterTexts';
import { SharedStyles } from '@/styles/layout';

import type { AppliedFilters } from '../filters/selection';
import type { ScreenArea } from '../options/OptionsScroller';
import { SavedBanner } from '../savedSearches/SavedBanner';
import { ListControls } from './ListControls';
import { NoProducts, SearchNoResults } from './NoProducts';
import { PagedGrid } from './PagedGrid';
import { SearchResultsBox } from './SearchResultsBox';
import { UnlessFailed } from './UnlessFailed';
import { useListing } from './useListing';
import type { InitialChoice, ListedProducts, Listing } from './useListing';
import { useListingTitle } from './useListingTitle';
import { useReportListing } from './useReportListing';
import { getSearchName, useSavedListing } from './useSavedListing';

export interface FullListingProps extends ListedProducts, InitialChoice {
  /** Tells above the products what the search has found. */
  showSearchBanner?: boolean;
  /** The list shows the results of a search. */
  isSRP?: boolean;
  hideSaveThisSearch?: boolean;
  shouldShowSavedSearchToolTip?: boolean;
  setBodyPanLayoutConstraints?: (area: ScreenArea) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A full page of products, with filter, sort and save options. */
export function FullListing({
  showSearchBanner,
  isSRP,
  hideSaveThisSearch,
  shouldShowSavedSearchToolTip,
  setBodyPanLayoutConstraints,
  containerStyle,
  ...products
}: FullListingProps) {
  const listing = useListing(products);
  const { query, entries, filters, isLoading, isRefreshing, refresh, filterModel } = listing;
  const saved = useSavedListing(products, listing);
  const reportEvent = useReportUserDYEvent();
  useReportListing(listing, products.initialFilters);
  useListingTitle(listing.firstPage);

  const handleApplyFilters = (...applied: AppliedFilters) => {
    const pageType = isSRP ? 'Search Result' : 'PLP';
    reportEvent({ events: [{ name: 'Applied a Filter', properties: { pageType } }] });
    filterModel.handleApplyFilters(...applied);
  };
  const searchName = getSearchName(products);
  const hasEntries = entries.length > 0;
  const renderEmpty = () => {
    if (isLoading) return <FullHeightLoading />;
    // The box above the search results already says that nothing was found.
    return showSearchBanner ? <SearchNoResults /> : <NoProducts isFiltered={filters.length > 0} />;
  };

  return (
    <View style={[SharedStyles.fullContainer, SharedStyles.backgroundWhite, containerStyle]}>
      <SavedBanner />
      <UnlessFailed
        isRefreshing={isRefreshing}
        onRefresh={() => void refresh()}
        query={query}
        searchKeyword={searchName}>
        {showSearchBanner && <ResultsBox listing={listing} searchName={searchName} />}
        <ListControls
          filterModel={filterModel}
          filters={filters}
          gender={listing.gender}
          handleApplyFilters={handleApplyFilters}
          handleEditSaveSearch={hideSaveThisSearch ? undefined : saved.handleEditSaveSearch}
          handleSaveSearch={hideSaveThisSearch ? undefined : saved.handleSaveSearch}
          hasEntries={hasEntries}
          isBarVisible={hasEntries || filters.length > 0 || (isLoading && filterModel.hasFilters)}
          isSearchSaved={saved.isSaved}
          // Gender and categories that were chosen before an edit are forgotten.
          key={listing.editCount}
          setBodyPanLayoutConstraints={setBodyPanLayoutConstraints}
          setSort={listing.setSort}
          shouldShowSavedSearchToolTip={shouldShowSavedSearchToolTip}
          sort={listing.sort}
        />
        <PagedGrid
          entries={entries}
          isRefreshing={isRefreshing}
          // Another choice makes another list, which begins at its top.
          key={saved.key}
          ListEmptyComponent={renderEmpty()}
          query={query}
          refresh={refresh}
          scrollEnabled={entries.length > 1}
          searchKeyword={searchName}
        />
      </UnlessFailed>
    </View>
  );
}

function ResultsBox({ listing, searchName }: { listing: Listing; searchName?: string }) {
  const { isLoading, filters, entries, total = 0 } = listing;
  if (isLoading) return <SearchResultsBox searchKeyword={searchName} />;
  if (filters.length > 0 && entries.length === 0) {
    return <SearchResultsBox text={searchSortFilterTexts.noResultWithFilters} />;
  }
  return <SearchResultsBox numSearchResults={total} searchKeyword={searchName} />;
}
