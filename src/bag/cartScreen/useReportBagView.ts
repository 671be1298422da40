import { useCallback, useEffect, useEffectEvent } from 'react';

import { logEventWithParams } from '@/analytics/events';
import { safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { useReportUserDYPageview } from '@/analytics/personalisation/hooks';
import type { BagLine } from '@/catalog/model/types';
import { getCurrencyCodeFromRegion } from '@/localization/locale';
import { createBranchUniversalObject, logBranchEvent } from '@/platform/deepLinks';
import { stringifyObjectValues } from '@/utils/stringifyObjectValues';

import { useBag, useBagItemProductIds, useBagItems, useBagSummary } from '../hooks';

const describeContent = ({ productId, price, quantity }: BagLine) =>
  createBranchUniversalObject({
    canonicalIdentifier: String(productId),
    properties: {
      contentMetadata: { sku: String(productId), price: price?.formattedPriceWithoutCurrency, quantity },
    },
  });

/** Returns a function that logs a view of the bag. */
export function useCartEventPropsLogging() {
  const summary = useBagSummary();
  const items = useBagItems();
  const bagId = useBag().data?.id ?? '';

  return useCallback(() => {
    const values = stringifyObjectValues({
      subTotal: summary?.formattedSubTotalAmount ?? '',
      discount: summary?.formattedTotalDiscount ?? '',
      allItemIds: items.map(({ id }) => id),
      allItemProductIds: items.map(({ productId }) => productId),
      cartId: bagId,
    });
    logEventWithParams('viewCart', values);
    return safelyLogFirebase(
      async () =>
        logBranchEvent({
          eventName: 'ViewCart',
          params: {
            revenue: summary?.subTotalAmountExclTaxes,
            currency: getCurrencyCodeFromRegion(),
            customData: { cartId: values.cartId, allItemIds: values.allItemIds },
          },
          contentItems: await Promise.all(items.map(describeContent)),
        }),
      'ViewCart',
    );
  }, [summary, items, bagId]);
}

/** Reports each look at the bag. */
export function useReportBagView(isFocused: boolean): void {
  const logViewCart = useCartEventPropsLogging();
  const reportPageview = useReportUserDYPageview();
  const data = useBagItemProductIds();

  const report = useEffectEvent(() => {
    void logViewCart();
    reportPageview({ type: 'CART', data });
  });
  useEffect(() => {
    if (isFocused) report();
  }, [isFocused]);
}
