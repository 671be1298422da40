import { useCallback } from 'react';

import { tallivoxTrackEvent } from '@/analytics/tracking/tallivoxTrackEvent';
import { getTallivoxTrackingIdFromScreen } from '@/analytics/tracking/trackingIds';
import { getProductId } from '@/catalog/model/identity';
import type { BagLine, ProductSize, SizeVariant } from '@/catalog/model/types';
import { getCurrencyCodeFromRegion } from '@/localization/locale';
import { getCurrentRouteName } from '@/navigation/rootNavigation';
import type { Operation } from '@/store/actions';
import { useStoreDispatch } from '@/store/hooks';

import { doPatchBagItem, doPostBagItem } from '../operations';
import type { BagProduct } from '../analytics';
import { doChangeSize } from './doChangeSize';

export type AddToCartPressParams = {
  selectedSize: ProductSize;
  /** The offer that is bought. */
  variant: SizeVariant;
  /** A new line, a unit more of a line, or a unit of a line in another size. */
  status: 'posting' | 'adding quantity' | 'editing size';
  product: BagProduct;
  /** The line whose size is changed. */
  bagItemBeingEdited?: BagLine;
};

function trackAddition(product: BagProduct, size: number): void {
  const tid = getTallivoxTrackingIdFromScreen('PRODUCT_ADDED_TO_CART', {
    currentRoute: getCurrentRouteName(),
  });
  if (!tid) return;
  tallivoxTrackEvent('PRODUCT_ADDED_TO_CART', {
    tid,
    productId: getProductId(product),
    hasError: false,
    unitFullPrice: product.price?.priceExclTaxes ?? 0,
    unitSalePrice: product.price?.discountExclTaxes ?? 0,
    priceCurrency: getCurrencyCodeFromRegion(),
    itemSize: String(size),
  });
}

/** For an addition, returns whether it has succeeded; undefined if it was already running. */
export const doAddToCart =
  ({
    selectedSize,
    variant,
    status,
    product,
    bagItemBeingEdited,
  }: AddToCartPressParams): Operation<boolean | undefined> =>
  async dispatch => {
    const { merchantId } = variant;
    const size = Number(selectedSize.sizeId);
    const scale = Number(selectedSize.scale);
    trackAddition(product, size);

    if (status === 'posting') {
      const item = { productId: getProductId(product), merchantId, quantity: 1, size, scale };
      return dispatch(doPostBagItem(product, item));
    }
    if (status === 'adding quantity') {
      return dispatch(doPatchBagItem(product, { merchantId, changeInQuantity: 1, size, scale }));
    }
    if (bagItemBeingEdited) {
      await dispatch(doChangeSize({ product, item: bagItemBeingEdited, merchantId, size, scale }));
    }
    return undefined;
  };

/** The press handler of all buttons that add a product to the bag, or change its size there. */
export function useAddToCartPress() {
  const dispatch = useStoreDispatch();
  return useCallback((params: AddToCartPressParams) => dispatch(doAddToCart(params)), [dispatch]);
}
