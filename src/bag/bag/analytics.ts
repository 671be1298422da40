import { logEventWithParams } from '@/analytics/events';
import { firebaseAnalytics } from '@/analytics/firebaseAnalytics';
import { getDYCartEventData } from '@/analytics/personalisation/cartEvent';
import { doMakeDYAPICall } from '@/analytics/personalisation/operations';
import { safelyLogFirebase } from '@/analytics/safelyLogFirebase';
import { getFirebaseBagItemEventParams, getFirebaseProductEventParams } from '@/catalog/analytics/itemParams';
import { getProductBrandName, getProductId, getProductSku } from '@/catalog/model/identity';
import { getProductNameAndNickname } from '@/catalog/model/names';
import type { BagLine, ProductDetails, WishlistLine } from '@/catalog/model/types';
import { getNumFromPrice } from '@/localization/format/prices';
import { getCurrencyCodeFromRegion } from '@/localization/locale';
import { logBranchEvent } from '@/platform/deepLinks';
import type { Operation } from '@/store/actions';
import { stringifyObjectValues } from '@/utils/stringifyObjectValues';

import type { BagData } from './types';

/** What can be put into the bag, or into more of it. */
export type BagProduct = ProductDetails | WishlistLine | BagLine;

export const getPriceText = ({ price }: BagProduct) => price?.formattedPrice ?? 'N/A';

/** The bag after a change of it. */
export function logCartSnapshot({ id, items, bagSummary }: BagData): void {
  const snapshot = {
    subTotal: bagSummary?.formattedSubTotalAmount,
    discount: bagSummary?.formattedTotalDiscount,
    allItemIds: items.map(line => line.id),
    allItemProductIds: items.map(line => line.productId),
    cartId: id,
  };
  logEventWithParams('cartSnapshot', stringifyObjectValues(snapshot));
}

export function logAddCartItemError(product: BagProduct, bagId: string): void {
  logEventWithParams('addCartItemError', {
    productName: getProductNameAndNickname(product).name,
    price: getPriceText(product),
    brand: getProductBrandName(product),
    cartId: bagId,
  });
}

type Addition = { product: BagProduct; formattedPrice: string };

export const logAddToCart = ({ product, formattedPrice }: Addition): Promise<void> =>
  safelyLogFirebase(async () => {
    const value = product.price?.priceExclTaxes ?? getNumFromPrice(formattedPrice);
    const currency = getCurrencyCodeFromRegion();
    const customData = {
      number: String(getProductId(product)),
      name: getProductNameAndNickname(product).name,
      sku: getProductSku(product),
      price: formattedPrice,
    };
    logBranchEvent({
      eventName: 'AddToCart',
      params: { revenue: String(value), currency, customData },
    }).catch(() => undefined);
    await firebaseAnalytics.logAddToCart({ ...getFirebaseProductEventParams(product), currency, value });
  }, 'logAddToCart');

export const logRemoveFromCart = (line: BagLine): Promise<void> =>
  safelyLogFirebase(
    () => firebaseAnalytics.logRemoveFromCart(getFirebaseBagItemEventParams(line)),
    'logRemoveFromCart',
  );

type CartChange = { product: BagProduct; bag: BagData; actionType: 'addToCart' | 'removeFromCart' };

/** Tells the personalisation service. Nobody waits for it, and its failure is nobody's. */
export const doReportCartChange =
  ({ product, bag, actionType }: CartChange): Operation =>
  async dispatch => {
    const { price } = product;
    const events = getDYCartEventData({
      price,
      productId: getProductId(product),
      items: bag.items,
      actionType,
    });
    await dispatch(doMakeDYAPICall({ events }, 'events')).catch(() => undefined);
  };
