import { tallivoxTrackEvent } from '@/analytics/tracking/tallivoxTrackEvent';
import { getTallivoxTrackingIdFromScreen } from '@/analytics/tracking/trackingIds';
import type { EditableProductListContextValue } from '@/catalog/contexts';
import { getProductSize } from '@/catalog/model/sizes';
import type { BagLine } from '@/catalog/model/types';
import { getNumFromPrice } from '@/localization/format/prices';
import { getCurrencyCodeFromRegion } from '@/localization/locale';

type Change = 'PRODUCT_REMOVED_FROM_CART' | 'PRODUCT_ADDED_TO_WISHLIST';

/** Reports what was done with a line of the bag. */
export function trackLine(change: Change, line: BagLine, host?: EditableProductListContextValue): void {
  const tid = getTallivoxTrackingIdFromScreen(change, { editableProductListScreenContext: host });
  if (!tid) return;
  tallivoxTrackEvent(change, {
    tid,
    hasError: false,
    productId: line.productId,
    unitFullPrice: line.price?.priceExclTaxes ?? 0,
    unitSalePrice: getNumFromPrice(line.price?.formattedPrice),
    priceCurrency: getCurrencyCodeFromRegion(),
    itemSize: getProductSize(line),
  });
}
