import { getTimeStamp, removeOneSignalTags, setOneSignalTags } from '@/platform/push/tags';
import {
  getLastViewedProductId,
  getMainAbandonedProductIdInLastNDays,
  getMainCategoryAffinityInLastNDays,
} from '@/session/slices/viewHistory';
import type { ListingViewRecord } from '@/session/slices/viewHistory';
import { getStoreState } from '@/store/getStore';

import { getProductNameAndNickname } from '../model/identity';
import { getProductById } from '../products/slice';

const DAYS = 7;

const findCategoryAffinity = getMainCategoryAffinityInLastNDays(DAYS);
const findAbandonedProductId = getMainAbandonedProductIdInLastNDays(DAYS);

/** Tells campaigns which listing the shopper returns to most. Without one, what was told before stays. */
export function handleCategoryAffinityOneSignalTags(viewTimes: Record<string, ListingViewRecord>): void {
  const affinity = findCategoryAffinity(viewTimes);
  if (!affinity) return;
  setOneSignalTags({
    categoryAffinityName: affinity.label,
    categoryAffinityPageKey: affinity.pageKey,
    categoryAffinityListingType: affinity.listingType,
  });
}

const ABANDONED_PRODUCT_TAGS = [
  'abandonedProductName',
  'abandonedProductId',
  'abandonedProductSku',
  'abandonedProductLastViewedAt',
] as const;

/** Tells campaigns which product the shopper keeps looking at without buying it. */
export function handleAbandonedProductOneSignalTags(): void {
  const { user, products } = getStoreState();
  const productId = findAbandonedProductId(user);
  if (productId === undefined) {
    ABANDONED_PRODUCT_TAGS.forEach(removeOneSignalTags);
    return;
  }
  const product = getProductById(products, Number(productId));
  if (product?.result.sku) {
    setOneSignalTags({
      abandonedProductName: getProductNameAndNickname(product).name,
      abandonedProductId: productId,
      abandonedProductSku: product.result.sku,
    });
  }
  if (getLastViewedProductId(user) === productId) {
    setOneSignalTags({ abandonedProductLastViewedAt: getTimeStamp() });
  }
}
