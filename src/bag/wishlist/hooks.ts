import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';

import { getIsProductLoading } from '@/catalog/products/slice';
import { useSetAlertProps } from '@/components/organisms/alert/slice';
import { useFnAfterValueBecomesTruthy } from '@/hooks/valueChanges';
import { errorTexts } from '@/localization/texts/errorTexts';
import type { UserState } from '@/session/userState';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { getBagItems, getIsAwaitingPieces } from '../slice';
import { deFetchWishlistData, doPatchWishlistItem, doRenewFavorites } from './operations';
import type { WishlistItemPatch } from './requests';
import * as slice from './slice';

/** Renders again only when the selected value has changed. */
const useWishlistSelector = <Result>(select: (user: UserState) => Result) =>
  useStoreSelector(({ user }) => select(user));

export const useWishlistItems = () => useWishlistSelector(slice.getWishlistItems);
export const useNumberOfItemsInWishlist = () => useWishlistSelector(slice.getNumberOfItemsInWishlist);
/** False while an empty wishlist may only stand for one that has not been fetched, or not been merged. */
export const useIsWishlistKnown = () =>
  useStoreSelector(state => {
    const { data } = state.user.wishlist;
    return !!data && (data.count > 0 || !getIsAwaitingPieces(state, 'wishlist'));
  });
/** The wishlist, or a part of it, could not be fetched. */
export const useHasWishlistFailed = () =>
  useStoreSelector(state => {
    const { data, error, isLoading } = state.user.wishlist;
    return !!error || (!!data && !isLoading && getIsAwaitingPieces(state, 'wishlist'));
  });
export const useIsWishlistLoading = () => useWishlistSelector(slice.getIsWishlistLoading);
export const useIsWishlistItemLoading = (productId: number) =>
  useWishlistSelector(user => slice.getIsWishlistItemLoading(user, productId));

export function useWishlistItemDetails(productId: number) {
  const itemId = useWishlistSelector(user => slice.getWishlistItemIdFromProductId(user, productId));
  const isLoading = useIsWishlistItemLoading(productId);
  const error = useWishlistSelector(user => slice.getWishlistItemError(user, productId));
  return { isInWishlist: !!itemId, isLoading, error, itemId };
}

/** The details of some product in the wishlist are on their way. */
export const useIsAnyWishlistProductFetchingDetails = () =>
  useStoreSelector(({ user, products }) =>
    slice.getWishlistItems(user).some(({ productId }) => getIsProductLoading(products, productId)),
  );

export function useFetchWishlist() {
  const dispatch = useStoreDispatch();
  return useCallback(() => dispatch(deFetchWishlistData()), [dispatch]);
}

/**
 * For a page with favourites. Fetches them when the shopper looks at it, because another device may have changed them, and
 * when the prices in the bag change, because a sale may have begun or ended. Each time that they have been fetched, also by
 * others, their details follow.
 */
export function useRenewWishlist(): void {
  const isFocused = useIsFocused();
  const fetchWishlist = useFetchWishlist();
  // As a text, because each answer brings new lines.
  const pricesInBag = useStoreSelector(({ bag }) =>
    getBagItems(bag)
      .map(({ price }) => price?.formattedPrice)
      .join(),
  );
  useEffect(() => {
    if (isFocused) fetchWishlist().catch(() => undefined);
  }, [isFocused, fetchWishlist, pricesInBag]);

  const dispatch = useStoreDispatch();
  useFnAfterValueBecomesTruthy(!useIsWishlistLoading(), () => {
    if (isFocused) void dispatch(doRenewFavorites());
  });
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
  return useCallback(
    (productId: number) => void dispatch(slice.doResetWishlistItemError(productId)),
    [dispatch],
  );
}

/** Tells the shopper when a product could not be put into the wishlist, or taken out. */
export function useWishlistFailureAlert(productId: number): void {
  const { error } = useWishlistItemDetails(productId);
  const setAlertProps = useSetAlertProps();
  const resetError = useResetWishlistItemError();
  useFnAfterValueBecomesTruthy(error, () =>
    setAlertProps({ ...errorTexts.wishlistGenericError, onRequestClose: () => resetError(productId) }),
  );
}
