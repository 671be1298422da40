import { tallivoxTrackEvent } from '@/analytics/tracking/tallivoxTrackEvent';
import { getTallivoxTrackingIdFromScreen } from '@/analytics/tracking/trackingIds';
import { useProductTileScreenContext } from '@/catalog/contexts';
import { productIsEntry } from '@/catalog/model/types';
import type { Product, ProductPrice } from '@/catalog/model/types';
import { getCurrencyCodeFromRegion } from '@/localization/locale';
import { getCurrentRouteName } from '@/navigation/rootNavigation';
import { getStoreState } from '@/store/getStore';
import { useStoreDispatch } from '@/store/hooks';

import { doDeleteWishlistItem, doPostWishlistItem } from './operations';
import type { WishlistAddition } from './operations';
import { getNumberOfItemsInWishlist, getWishlistItemFromProductId } from './slice';

export const MAX_NUM_WISHLIST_ITEMS = 100;

function getUnitPrice(product: Product): number {
  if (productIsEntry(product)) return product.price;
  return (product as { price?: ProductPrice | null }).price?.priceExclTaxes ?? 0;
}

/** Fails only if there is no user, which is reported elsewhere. */
const ignore = () => undefined;

/** Returns the toggle of a product's heart. It throws when the wishlist is full. */
export function usePostOrDeleteWishlistItem(input: WishlistAddition) {
  const dispatch = useStoreDispatch();
  const productTileScreenContext = useProductTileScreenContext();

  const track = (eventType: 'PRODUCT_ADDED_TO_WISHLIST' | 'PRODUCT_REMOVED_FROM_WISHLIST') => {
    const currentRoute = getCurrentRouteName();
    const tid = getTallivoxTrackingIdFromScreen(eventType, { currentRoute, productTileScreenContext });
    if (!tid) return;
    const price = getUnitPrice(input.product);
    tallivoxTrackEvent(eventType, {
      tid,
      hasError: false,
      productId: input.productId,
      unitFullPrice: price,
      unitSalePrice: price,
      priceCurrency: getCurrencyCodeFromRegion(),
      itemSize: input.size === undefined ? undefined : String(input.size),
    });
  };

  return () => {
    const { user } = getStoreState();
    const item = getWishlistItemFromProductId(user, input.productId);
    if (item) {
      const { id: itemId, productId } = item;
      dispatch(doDeleteWishlistItem({ itemId, productId, screenContext: input.screenContext })).catch(ignore);
      track('PRODUCT_REMOVED_FROM_WISHLIST');
      return;
    }
    if (getNumberOfItemsInWishlist(user) >= MAX_NUM_WISHLIST_ITEMS) {
      throw new Error('Max number of wishlist items reached');
    }
    dispatch(doPostWishlistItem(input)).catch(ignore);
    track('PRODUCT_ADDED_TO_WISHLIST');
  };
}
