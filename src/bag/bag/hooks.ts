import { useCallback, useMemo } from 'react';

import type { BagLine } from '@/catalog/model/types';
import { useStoreDispatch, useStoreSelector } from '@/store/hooks';

import { doDeleteBagItem } from './operations/doDeleteBagItem';
import { doFetchBagDetails } from './operations/doFetchBagDetails';
import * as selectors from './selectors';
import type { BagState } from './types';

/** Draws again only when what the selector gives has changed. */
const useBagReader = <Result>(read: (bag: BagState) => Result) => useStoreSelector(({ bag }) => read(bag));

type ItemId = BagLine['id'] | undefined;

export const useBag = () => useStoreSelector(({ bag }) => bag);
export const useBagCount = () => useBagReader(selectors.getBagCount);
export const useBagItems = () => useBagReader(selectors.getBagItems);
export const useBagSummary = () => useBagReader(selectors.getBagSummary);
export const useBagItemProductIds = () => useBagReader(selectors.getBagItemProductIds);
export const useBagError = () => useBagReader(selectors.getDoesBagHaveError);
export const useIsBagInitialized = () => useBagReader(selectors.getIsBagInitialized);
export const useIsBagKnown = () => useBagReader(selectors.getIsBagKnown);
export const useIsBagLoading = () => useBagReader(selectors.getIsBagLoading);
export const useHasUnavailableItems = () => useBagReader(selectors.getHasUnavailableItems);
export const useIsBagValid = () => useBagReader(selectors.getIsBagValid);
export const useIsAnyBagItemLoading = () => useBagReader(selectors.getIsAnyBagItemLoading);

export const useIsBagItemLoading = (itemId: ItemId) =>
  useBagReader(bag => selectors.getIsBagItemLoading(bag, itemId));
export const useBagItemLoadingState = (itemId: ItemId) =>
  useBagReader(bag => selectors.getBagItemLoadingState(bag, itemId));
export const useGetBagItemByItemId = (itemId: ItemId) =>
  useBagReader(bag => selectors.getBagItemByItemId(bag, itemId));
export const useGetBagItemProductIdByItemId = (itemId: ItemId) =>
  useBagReader(bag => selectors.getBagItemProductIdByItemId(bag, itemId));
export const useIsBagItemByProductIdLoading = (productId: number) =>
  useBagReader(bag => selectors.getIsBagItemByProductIdLoading(bag, productId));
export const useBagItemByProductSizeAndMerchantId = (productId: number, sizeId: string, merchantId: number) =>
  useBagReader(bag => selectors.getBagItemByProductSizeAndMerchantId(bag, productId, sizeId, merchantId));

export const useBagDetailsForProduct = (productId: number) =>
  useBagReader(bag => selectors.getBagDetailsForProduct(bag, productId));

/** Both fetch the bag anew; the first can be waited for. */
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
