import { useEffect, useEffectEvent, useRef } from 'react';

import { performLayoutAnimation } from '@/animations/performLayoutAnimation';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { savedSearchesTexts } from '@/localization/texts/savedSearchesTexts';
import { useRootNavigation } from '@/navigation/screenNavigation';
import { useStoreDispatch } from '@/store/hooks';

import { getSavedSearchKey } from '../listing/savedSearchKey';
import {
  useIsAmongSavedSearches,
  useNumberOfSavedSearches,
  useSetSaveConfirmationBannerVisibility,
} from '../savedSearches/hooks';
import { doSaveSearch } from '../savedSearches/slice';
import type { ListedProducts, Listing } from './useListing';

const MOST_SAVED_SEARCHES = 10;

export const getSearchName = ({ searchKeywordAndParams, category }: ListedProducts) =>
  searchKeywordAndParams?.keyword ?? category?.name;

export function getListingKey(products: ListedProducts, { queryKeyType, filters, sort, gender }: Listing) {
  return getSavedSearchKey({
    searchName: getSearchName(products),
    categoryId: products.category?.id,
    slug: products.slug,
    queryKeyType,
    selectedFilters: filters,
    selectedSort: sort,
    activeGenderSizeScale: gender,
  });
}

/** Saving the shown list as a search, forgetting it, and editing it. */
export function useSavedListing(products: ListedProducts, listing: Listing) {
  const dispatch = useStoreDispatch();
  const navigation = useRootNavigation();
  const setAlertProps = useSetAlertProps();
  const setIsBannerVisible = useSetSaveConfirmationBannerVisibility();
  const key = getListingKey(products, listing);
  const isSaved = useIsAmongSavedSearches(key);
  const count = useNumberOfSavedSearches();
  useFnAfterSaving(key, isSaved, () => setIsBannerVisible(true));

  const saveOrDeleteQuery = (hasSeenTooltip: boolean) => {
    const { gender, filters, sort } = listing;
    performLayoutAnimation({ force: true });
    dispatch(
      doSaveSearch({
        hasSeenTooltip,
        key,
        activeGenderSizeScale: gender,
        selectedFilters: filters,
        filterData: listing.filterModel.filterData,
        sort,
        name: getSearchName(products) ?? products.nameOfSlug ?? '',
        searchFetchParams: products.searchKeywordAndParams?.searchFetchParams,
        categoryId: products.category?.id,
        slug: products.slug,
      }),
    );
  };
  return {
    key,
    isSaved,
    handleSaveSearch(hasSeenTooltip: boolean) {
      if (isSaved || count < MOST_SAVED_SEARCHES) saveOrDeleteQuery(hasSeenTooltip);
      else setAlertProps(savedSearchesTexts.maxReached);
    },
    handleEditSaveSearch: () =>
      navigation.navigate('EditSavedSearchScreen', { savedSearchKey: key, navigatedFromListings: true }),
  };
}

/**
 * Runs only if the search was saved while this key was shown, and not when the shopper switches to a selection that is
 * already saved.
 */
function useFnAfterSaving(key: string, isSaved: boolean, run: () => void) {
  const last = useRef({ key, isSaved });
  const follow = useEffectEvent(() => {
    const isNew = last.current.key === key && !last.current.isSaved && isSaved;
    last.current = { key, isSaved };
    if (isNew) run();
  });
  useEffect(() => follow(), [key, isSaved]);
}
