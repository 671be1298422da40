import { useEffect, useEffectEvent, useRef } from 'react';

import { useReportUserDYPageview } from '@/analytics/personalisation/hooks';
import { useTopCategories } from '@/catalog/categories/hooks';
import { useProductListScreenContext } from '@/catalog/contexts';

import type { FilterFacet } from '../filters/types';
import { getCategoryNames } from '../listing/queryProductListings';
import { logViewItems } from './reportListing';
import type { Listing } from './useListing';

/**
 * Reports a list once, when its first products have loaded. Lists that were opened from a saved search are not
 * reported.
 */
export function useReportListing({ firstPage, entries }: Listing, initialFilters?: FilterFacet[]) {
  const contextType = useProductListScreenContext();
  const topCategories = useTopCategories();
  const reportPageview = useReportUserDYPageview();
  const isReported = useRef(!!initialFilters?.length);

  const report = useEffectEvent(() => {
    if (isReported.current || !firstPage) return;
    isReported.current = true;
    const names = getCategoryNames(firstPage, topCategories);
    reportPageview({ type: 'CATEGORY', data: names, contextType });
    const categories = names.map(name => ` | ${name}`).join('');
    void logViewItems({ entries, categories, contextType });
  });
  useEffect(() => report(), [firstPage]);
}
