import { useCallback } from 'react';

import { getIsProductLoading } from '@/catalog/products/slice';
import type { UserState } from '@/session/userState';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { doResetWishlistItemError } from './actions';
import { deFetchWishlistData } from './operations/deFetchWishlistData';
import { doPatchWishlistItem } from './operations/doPatchWishlistItem';
import * as selectors from './selectors';
import type { WishlistItemPatch } from './types';

/** Draws again only when what the selector gives has changed. */
const useWishlistReader = <Result>(read: (user: UserState) => Result) =>
  useStoreSelector(({ user }) => read(user));

export const useWishlistItems = () => useWishlistReader(selectors.getWishlistItems);
export const useNumberOfItemsInWishlist = () => useWishlistReader(selectors.getNumberOfItemsInWishlist);
export const useIsWishlistKnown = () => useWishlistReader(selectors.getIsWishlistKnown);
export const useWishlistError = () => useWishlistReader(selectors.getWishlistError);
export const useIsWishlistLoading = () => useWishlistReader(selectors.getIsWishlistLoading);
export const useIsWishlistItemLoading = (productId: number) =>
  useWishlistReader(user => selectors.getIsWishlistItemLoading(user, productId));

export function useWishlistItemDetails(productId: number) {
  const itemId = useWishlistReader(user => selectors.getWishlistItemIdFromProductId(user, productId));
  const isLoading = useIsWishlistItemLoading(productId);
  const error = useWishlistReader(user => selectors.getWishlistItemError(user, productId));
  return { isInWishlist: !!itemId, isLoading, error, itemId };
}

/** The details of some product in the wishlist are on their way. */
export const useIsAnyWishlistProductFetchingDetails = () =>
  useStoreSelector(({ user, products }) =>
    selectors.getWishlistItems(user).some(({ productId }) => getIsProductLoading(products, productId)),
  );

export function useFetchWishlist() {
  const dispatch = useStoreDispatch();
  return useCallback(() => dispatch(deFetchWishlistData()), [dispatch]);
}

export function usePatchWishlistItem() {
  const dispatch = useStoreDispatch();
  return useCallback(
    (item: WishlistItemPatch) => {
      dispatch(doPatchWishlistItem(item)).catch(() => undefined);
    },
    [dispatch],
  );
}

export function useResetWishlistItemError() {
  const dispatch = useStoreDispatch();
  return useCallback((productId: number) => void dispatch(doResetWishlistItemError(productId)), [dispatch]);
}
