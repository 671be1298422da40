import { useCallback, useMemo, useRef } from 'react';

import {
  doTrackProductDetailViewTime,
  doTrackProductListViewTime,
  getHasUserSeenTooltip,
  getProductListViewTimes,
  getProductListViewTimesById,
  getRecentlyViewedProductIds,
  NUM_VIEW_TIMES_TRIGGERING_SAVED_SEARCH_TOOLTIP,
} from '@/session/slices/viewHistory';
import type { ListingType } from '@/session/slices/viewHistory';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { logProductView } from '../analytics/productEvents';
import type { ProductDetails } from '../model/types';
import { useListOfProductsById } from '../products/hooks';
import { handleAbandonedProductOneSignalTags, handleCategoryAffinityOneSignalTags } from './pushTags';

const useUserTrackingProductListViewTimes = () =>
  useStoreSelector(({ user }) => getProductListViewTimes(user));

/** The hint to save a search shows on the first listing that is opened a second time, and nowhere after that. */
export const useShouldShowSavedSearchToolTip = (pageKey: string): boolean =>
  useStoreSelector(({ user, savedSearches }) => {
    if (!pageKey || Object.keys(savedSearches.queries).length > 0 || getHasUserSeenTooltip(user))
      return false;
    const views = getProductListViewTimesById(user, pageKey)?.viewTimes.length;
    return views === NUM_VIEW_TIMES_TRIGGERING_SAVED_SEARCH_TOOLTIP;
  });

/** The latest first. Of the ids within the count, those without stored details are left out. */
export function useRecentlyViewedProducts(count?: number): ProductDetails[] {
  const productIds = useStoreSelector(({ user }) => getRecentlyViewedProductIds(user));
  return useListOfProductsById(useMemo(() => productIds.slice(0, count), [productIds, count]));
}

/** Records the view of a product's page, once for each screen that shows one. */
export function useTrackPDPView() {
  const dispatch = useStoreDispatch();
  const isRecorded = useRef(false);

  return useCallback(
    (details: ProductDetails) => {
      if (isRecorded.current) return;
      isRecorded.current = true;
      dispatch(doTrackProductDetailViewTime({ productId: details.result.id, timestamp: new Date() }));
      handleAbandonedProductOneSignalTags();
      void logProductView(details);
    },
    [dispatch],
  );
}

type ListingPage = {
  categoryId?: number | string;
  categorySlug?: string;
  setSlug?: string | number;
  searchKeyword?: string;
  label: string;
};

const LISTING_TYPES: [keyof ListingPage, ListingType][] = [
  ['categoryId', 'category-by-id'],
  ['categorySlug', 'category-by-slug'],
  ['setSlug', 'set'],
  ['searchKeyword', 'search'],
];

/** Records that a listing was opened, unless it is the one that this screen recorded last. */
export function useTrackProductListView() {
  const dispatch = useStoreDispatch();
  const viewTimes = useUserTrackingProductListViewTimes();
  const lastKey = useRef('');

  return useCallback(
    (page: ListingPage) => {
      const { categoryId, categorySlug, setSlug, searchKeyword, label } = page;
      const pageKey = String(categoryId ?? categorySlug ?? setSlug ?? searchKeyword ?? '');
      const listingType = LISTING_TYPES.find(([key]) => page[key])?.[1];
      if (!pageKey || !listingType || pageKey === lastKey.current) return;
      lastKey.current = pageKey;
      dispatch(doTrackProductListViewTime({ pageKey, listingType, label }));
      handleCategoryAffinityOneSignalTags(viewTimes);
    },
    [dispatch, viewTimes],
  );
}
