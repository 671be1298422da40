import { useCallback, useMemo, useState } from 'react';

import { doFetchBagDetails } from '@/bag/bag/operations';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import type { BagLine } from './model/types';

/** Stand-ins until the bag brings its own. */
const NO_LINES: BagLine[] = [];
export const useBagItems = () =>
  useStoreSelector(({ bag }) => (bag.data?.items as unknown as BagLine[] | undefined) ?? NO_LINES);
export const useBagCount = () => useStoreSelector(({ bag }) => bag.data?.count ?? 0);
export const useBagSummary = (): { currency: string } | undefined => undefined;
export const useIsBagLoading = () => useStoreSelector(({ bag }) => bag.isLoading);
export const useIsBagItemByProductIdLoading = (productId: number) =>
  useStoreSelector(({ bag }) => !!bag.loadingByProductId[productId]);
export function useBagDetailsForProduct(productId: number) {
  const bag = useStoreSelector(state => state.bag);
  return useMemo(
    () => ({
      isLoading: bag.isLoading,
      error: bag.error,
      numItems: bag.data?.count ?? 0,
      isItemByProductIdLoading: !!bag.loadingByProductId[productId],
    }),
    [bag, productId],
  );
}
export function useFetchBagDetails() {
  const dispatch = useStoreDispatch();
  return useMemo(
    () => ({
      refetchBagDetailsAsync: () => dispatch(doFetchBagDetails()),
      refetchBagDetailsSync: () => void dispatch(doFetchBagDetails()),
    }),
    [dispatch],
  );
}
export const useIsCartItemLimitActiveAndCartExceedsLimit = (_: { isAddToCartButton: boolean }) => ({
  isCartItemLimitActiveAndCartExceedsLimit: false,
  cartExceedsLimitText: '',
});
export const useAddToCartPress = () => async (_: object) => undefined;
export function useAsyncFuncWithPreAndPostLoading(run: () => Promise<unknown>) {
  const [loading, setLoading] = useState(false);
  const callAsyncFuncWhileSettingState = useCallback(async () => {
    setLoading(true);
    try {
      await run();
    } finally {
      setLoading(false);
    }
  }, [run]);
  return { callAsyncFuncWhileSettingState, loading };
}
export const useIsWishlistItemLoading = (productId: number) =>
  useStoreSelector(({ user }) => !!user.wishlist.loadingById[productId]);
export const useIsAnyWishlistProductFetchingDetails = () => false;
export const WishlistIcon = (_: { productId: number; merchantId: number; product: object; style?: object }) =>
  null;
