import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';

import { Bugsnag } from '@/analytics/crashReports/Bugsnag';
import { useReportUserDYPageview } from '@/analytics/personalisation/hooks';
import { useFetchBagDetails } from '@/bag/bag/hooks';

import { useFetchProduct } from '../products/hooks';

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
  useEffect(() => {
    Bugsnag.leaveBreadcrumb('PDP View', { productId: String(productId) });
  }, [productId]);
}
