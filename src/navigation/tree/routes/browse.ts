import { secondaryHeaderLeft } from '@/components/molecules/header/NavLeft';
import { defaultHeaderRight } from '@/components/molecules/header/NavRight';
import { truncateString } from '@/localization/format/names';
import { commonTexts } from '@/localization/texts/commonTexts';
import { editSavedSearchTexts } from '@/localization/texts/editSavedSearchTexts';
import { searchTexts } from '@/localization/texts/searchTexts';

import type { RootStackTable } from '../../routeTable';
import { standIn } from './standIns';

/** What a listing starts with when it is opened from a saved search. */
type SavedChoice = {
  selectedFilters?: unknown;
  filterData?: unknown;
  selectedSort?: unknown;
  activeGenderSizeScale?: unknown;
};

declare module '@/navigation/routeParams' {
  interface RootStackRoutes {
    SearchResultsScreen: SavedChoice & { searchKeyword: string; searchFetchParams?: unknown };
    ProductListingsScreen: SavedChoice & {
      /** Shown as the title; a listing that is opened with "" finds its own. */
      categoryName: string;
      /** The listing is told by its category's id or by a slug. */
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
  }
}

const LONGEST_TITLE = 21;

const listingHeader = { headerRight: defaultHeaderRight, headerLeft: secondaryHeaderLeft };

export const browseRoutes: RootStackTable<
  | 'SearchResultsScreen'
  | 'ProductListingsScreen'
  | 'RecentlyViewedProductListScreen'
  | 'ProductSetListingsScreen'
  | 'EditSavedSearchScreen'
> = {
  SearchResultsScreen: {
    screen: standIn,
    needsParams: true,
    options: () => ({ ...listingHeader, headerTitle: searchTexts.searchResults }),
  },
  ProductListingsScreen: {
    screen: standIn,
    needsParams: true,
    options: ({ categoryName }) => ({ ...listingHeader, headerTitle: truncateString(categoryName, LONGEST_TITLE) }),
  },
  RecentlyViewedProductListScreen: {
    screen: standIn,
    options: () => ({ ...listingHeader, headerTitle: commonTexts.recentlyViewed }),
  },
  ProductSetListingsScreen: { screen: standIn, needsParams: true },
  EditSavedSearchScreen: {
    screen: standIn,
    needsParams: true,
    options: () => ({ headerTitle: editSavedSearchTexts.editSavedSearch, gestureEnabled: true }),
  },
};
