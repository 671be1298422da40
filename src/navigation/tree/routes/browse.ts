import type { FacetValue, FilterFacet } from '@/browse/filters/types';
import type { SearchFetchParams } from '@/browse/search/intent';
import type { SortOption } from '@/browse/sort/options';
import type { GENDER } from '@/catalog/model/enumerations';
import { secondaryHeaderLeft } from '@/navigation/header/NavLeft';
import { defaultHeaderRight } from '@/navigation/header/NavRight';
import { truncateString } from '@/localization/format/names';
import { commonTexts } from '@/localization/texts/commonTexts';
import { editSavedSearchTexts } from '@/localization/texts/editSavedSearchTexts';
import { searchTexts } from '@/localization/texts/searchTexts';

import type { RootStackTable } from '../../createRouteStack';
import { lazyScreen } from '../../lazyScreen';

/** What a listing starts with when it is opened from a saved search. */
type SavedChoice = {
  selectedFilters?: FacetValue[];
  filterData?: FilterFacet[];
  selectedSort?: SortOption;
  activeGenderSizeScale?: GENDER;
};

export type BrowseRoutes = {
  SearchResultsScreen: SavedChoice & { searchKeyword: string; searchFetchParams?: SearchFetchParams };
  ProductListingsScreen: SavedChoice & {
    /** Shown as the title; a listing that is opened with "" finds its own. */
    categoryName: string;
    /** A listing is identified by its category's id or by a slug. */
    categoryId?: number;
    slug?: string;
    childrenCategories?: { id: number; name: string }[];
    /** Of `childrenCategories`. */
    startingIndex?: number;
  };
  RecentlyViewedProductListScreen: undefined;
  /** `slugOrId` is a set's. */
  ProductSetListingsScreen: { slugOrId: string | number; title: string };
  EditSavedSearchScreen: { savedSearchKey: string; navigatedFromListings?: boolean };
};

const LONGEST_TITLE = 21;

const listingHeader = { headerRight: defaultHeaderRight, headerLeft: secondaryHeaderLeft };

export const browseRoutes: RootStackTable<BrowseRoutes> = {
  SearchResultsScreen: {
    screen: lazyScreen(
      async () => (await import('@/browse/search/results/SearchResultsScreen')).SearchResultsScreen,
    ),
    needsParams: true,
    options: () => ({ ...listingHeader, headerTitle: searchTexts.searchResults }),
  },
  ProductListingsScreen: {
    screen: lazyScreen(
      async () => (await import('@/browse/screens/ProductListingsScreen')).ProductListingsScreen,
    ),
    needsParams: true,
    options: ({ categoryName }) => ({
      ...listingHeader,
      headerTitle: truncateString(categoryName, LONGEST_TITLE),
    }),
  },
  RecentlyViewedProductListScreen: {
    screen: lazyScreen(
      async () =>
        (await import('@/browse/screens/RecentlyViewedProductListScreen')).RecentlyViewedProductListScreen,
    ),
    options: () => ({ ...listingHeader, headerTitle: commonTexts.recentlyViewed }),
  },
  ProductSetListingsScreen: {
    screen: lazyScreen(
      async () => (await import('@/browse/screens/ProductSetListingsScreen')).ProductSetListingsScreen,
    ),
    needsParams: true,
  },
  EditSavedSearchScreen: {
    screen: lazyScreen(
      async () => (await import('@/browse/savedSearches/edit/EditSavedSearchScreen')).EditSavedSearchScreen,
    ),
    needsParams: true,
    options: () => ({ headerTitle: editSavedSearchTexts.editSavedSearch, gestureEnabled: true }),
  },
};
