import { useEffect, useEffectEvent } from 'react';

import { useReportUserDYPageview } from '@/analytics/personalisation/hooks';

import { useBagItemProductIds } from '../bag/hooks';
import { useCartEventPropsLogging } from '../bag/useCartEventPropsLogging';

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
