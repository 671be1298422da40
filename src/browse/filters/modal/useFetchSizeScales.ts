import { useEffect, useEffectEvent } from 'react';

import {
  useDoFetchCategoriesSizeScales,
  useGetTopCategoriesWithoutSizeScale,
} from '@/catalog/categories/hooks';

import { separateSizeFacets } from '../sizes';
import type { FilterFacet } from '../types';

/** Asks for the scales in which the offered sizes read as the shopper knows them. */
export function useFetchSizeScales(filterData: readonly FilterFacet[]) {
  const findCategoriesWithout = useGetTopCategoriesWithoutSizeScale();
  const fetchSizeScales = useDoFetchCategoriesSizeScales();
  const fetchMissing = useEffectEvent(() => {
    const categoryIds = findCategoriesWithout(separateSizeFacets(filterData));
    if (categoryIds.length > 0) fetchSizeScales(categoryIds);
  });
  useEffect(() => fetchMissing(), [filterData]);
}
