import { useCallback, useMemo } from 'react';

import type { BagLine } from '@/catalog/model/types';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { doDeleteBagItem, doFetchBagDetails } from './operations';
import * as slice from './slice';
import type { BagState } from './slice';

/** Renders again only when the selected value has changed. */
const useBagSelector = <Result>(select: (bag: BagState) => Result) =>
  useStoreSelector(({ bag }) => select(bag));

type ItemId = BagLine['id'] | undefined;

export const useBag = () => useStoreSelector(({ bag }) => bag);
export const useBagCount = () => useBagSelector(slice.getBagCount);
export const useBagItems = () => useBagSelector(slice.getBagItems);
export const useBagSummary = () => useBagSelector(slice.getBagSummary);
export const useBagItemProductIds = () => useBagSelector(slice.getBagItemProductIds);
export const useBagError = () => useBagSelector(slice.getDoesBagHaveError);
export const useIsBagInitialized = () => useBagSelector(slice.getIsBagInitialized);
export const useIsBagKnown = () => useStoreSelector(slice.getIsBagKnown);
export const useIsBagEmpty = () => useStoreSelector(slice.getIsBagEmpty);
/** Something that a former guest had is still missing in the bag. */
export const useIsBagAwaitingPieces = () =>
  useStoreSelector(state => slice.getIsAwaitingPieces(state, 'bag'));
export const useIsBagLoading = () => useBagSelector(slice.getIsBagLoading);
export const useHasUnavailableItems = () => useBagSelector(slice.getHasUnavailableItems);
export const useIsBagValid = () => useBagSelector(slice.getIsBagValid);
export const useIsAnyBagItemLoading = () => useBagSelector(slice.getIsAnyBagItemLoading);

export const useIsBagItemLoading = (itemId: ItemId) =>
  useBagSelector(bag => slice.getIsBagItemLoading(bag, itemId));
export const useBagItemLoadingState = (itemId: ItemId) =>
  useBagSelector(bag => slice.getBagItemLoadingState(bag, itemId));
export const useGetBagItemByItemId = (itemId: ItemId) =>
  useBagSelector(bag => slice.getBagItemByItemId(bag, itemId));
export const useGetBagItemProductIdByItemId = (itemId: ItemId) =>
  useBagSelector(bag => slice.getBagItemProductIdByItemId(bag, itemId));
export const useIsBagItemByProductIdLoading = (productId: number) =>
  useBagSelector(bag => slice.getIsBagItemByProductIdLoading(bag, productId));
/** It is being added, or one of its lines is being changed. */
export const useIsBagProductLoading = (productId: number) =>
  useBagSelector(bag => slice.getIsBagProductLoading(bag, productId));
export const useBagItemByProductSizeAndMerchantId = (productId: number, sizeId: string, merchantId: number) =>
  useBagSelector(bag => slice.getBagItemByProductSizeAndMerchantId(bag, productId, sizeId, merchantId));

/** Both functions fetch the bag again. Only the first can be awaited. */
export function useFetchBagDetails() {
  const dispatch = useStoreDispatch();
  return useMemo(
    () => ({
      refetchBagDetailsAsync: () => dispatch(doFetchBagDetails()),
      refetchBagDetailsSync: () => {
        dispatch(doFetchBagDetails()).catch(() => undefined);
      },
    }),
    [dispatch],
  );
}

/** Takes one unit of a line out of the bag. */
export function useDeleteBagItem() {
  const dispatch = useStoreDispatch();
  return useCallback((line: BagLine) => dispatch(doDeleteBagItem(line)), [dispatch]);
}
