import { logEventWithParams } from '@/analytics/events';
import { firebaseAnalytics, safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { getDYCartEventData } from '@/analytics/personalisation/cartEvent';
import { doMakeDYAPICall } from '@/analytics/personalisation/operations';
import { getFirebaseBagItemEventParams, getFirebaseProductEventParams } from '@/catalog/analytics/itemParams';
import {
  getProductBrandName,
  getProductId,
  getProductNameAndNickname,
  getProductSku,
} from '@/catalog/model/identity';
import type { BagLine, ProductDetails, WishlistLine } from '@/catalog/model/types';
import { getNumFromPrice } from '@/localization/format/prices';
import { getCurrencyCodeFromRegion } from '@/localization/locale';
import { logBranchEvent } from '@/platform/deepLinks';
import { removeOneSignalTags, setOneSignalTags } from '@/platform/push/tags';
import type { Operation } from '@/store/actions';
import { getStoreState } from '@/store/getStore';
import { stringifyObjectValues } from '@/utils/stringifyObjectValues';

import type { BagData } from './requests';
import { getBagData } from './slice';

/** What can be put into the bag, or into more of it. */
export type BagProduct = ProductDetails | WishlistLine | BagLine;

const getPriceText = ({ price }: BagProduct) => price?.formattedPrice ?? 'N/A';

function logCartSnapshot({ id, items, bagSummary }: BagData): void {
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

const isSameLine = (a: BagLine, b: BagLine) =>
  a.id === b.id && a.productId === b.productId && a.merchantId === b.merchantId;

/** The line that has changed. If a line was added or removed, the first one. */
function chooseLine(before: BagLine[], after: BagLine[]): BagLine | undefined {
  const kept =
    before.length === after.length && before.find(line => after.some(other => isSameLine(line, other)));
  return kept || after[0];
}

/**
 * Campaigns remind a shopper of something in the bag by its name. Call this with the platform's answer to a change
 * before it is stored.
 */
export function onBagChange(after?: BagData): void {
  const before = getBagData(getStoreState().bag);
  if (!before || !after || before.count === after.count) return;
  if (after.count === 0) {
    removeOneSignalTags('cartItemName');
    return;
  }
  const line = chooseLine(before.items, after.items);
  if (line) setOneSignalTags({ cartItemName: line.productName });
}

type BagChange = { bag: BagData } & (
  { actionType: 'addToCart'; product: BagProduct } | { actionType: 'removeFromCart'; product: BagLine }
);

/**
 * Tells all services of a change of the bag; none can fail it. Comes before the bag is stored: campaigns go by what
 * has changed.
 */
export const doReportBagChange =
  (change: BagChange): Operation =>
  dispatch =>
    safelyLogFirebase(async () => {
      const { bag, product, actionType } = change;
      onBagChange(bag);
      logCartSnapshot(bag);
      if (change.actionType === 'removeFromCart') void logRemoveFromCart(change.product);
      else void logAddToCart({ product, formattedPrice: getPriceText(product) });

      const { price } = product;
      const productId = getProductId(product);
      const events = getDYCartEventData({ price, productId, items: bag.items, actionType });
      dispatch(doMakeDYAPICall({ events }, 'events')).catch(() => undefined);
    }, 'doReportBagChange');
