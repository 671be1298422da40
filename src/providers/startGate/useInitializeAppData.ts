import { useCallback, useEffect } from 'react';

import { doFetchBagDetails } from '@/bag/operations';
import { deFetchWishlistData } from '@/bag/wishlist/operations';
import { doGetCategories, doGetCategoriesTop } from '@/catalog/categories/operations';
import { useInitializeUser } from '@/session/hooks';
import { useStoreDispatch } from '@/store/hooks';

/**
 * Loads what every screen needs: a user, the categories, the bag and the wishlist. Returns a function that does it
 * again.
 */
export function useInitializeAppData(): () => Promise<void> {
  const dispatch = useStoreDispatch();
  const { isUserInitialized, initializeUser } = useInitializeUser({ callInitializationFunction: true });

  const fetchShopData = useCallback(() => {
    dispatch(doGetCategoriesTop());
    dispatch(doGetCategories());
    dispatch(doFetchBagDetails());
    dispatch(deFetchWishlistData());
  }, [dispatch]);

  useEffect(() => {
    if (isUserInitialized) fetchShopData();
  }, [isUserInitialized, fetchShopData]);

  return useCallback(async () => {
    await initializeUser();
    fetchShopData();
  }, [initializeUser, fetchShopData]);
}
