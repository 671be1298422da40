import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';

import { Bugsnag } from '@/analytics/crashReports/Bugsnag';
import { useReportUserDYPageview } from '@/analytics/personalisation/hooks';
import { useFetchBagDetails } from '@/bag/hooks';
import { network } from '@/platform/network';

import { useFetchProduct } from '../products/hooks';

/** Gives the way to stop. */
function onReturnOfNetwork(listener: () => void): () => void {
  let isLost = false;
  return network.onChange(isReachable => {
    // A phone that finds a network doesn't know at once whether the internet is behind it.
    if (isReachable === null) return;
    if (isReachable && isLost) listener();
    isLost = !isReachable;
  });
}

/** Fetches the product and the bag whenever the page comes into view: either may have changed meanwhile. */
export function useRefreshOnFocus(productId: number) {
  const fetchProduct = useFetchProduct({ productId });
  const { refetchBagDetailsSync } = useFetchBagDetails();
  const reportPageview = useReportUserDYPageview();

  useFocusEffect(
    useCallback(() => {
      fetchProduct();
      refetchBagDetailsSync();
      if (productId) reportPageview({ type: 'PRODUCT', data: [String(productId)] });
    }, [productId, fetchProduct, refetchBagDetailsSync, reportPageview]),
  );
  // A page that was opened without a network would stay empty.
  useFocusEffect(useCallback(() => onReturnOfNetwork(fetchProduct), [fetchProduct]));

  useEffect(() => {
    Bugsnag.leaveBreadcrumb('PDP View', { productId: String(productId) });
  }, [productId]);
}
