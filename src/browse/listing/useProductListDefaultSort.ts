import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { DY_Selectors } from '@/analytics/personalisation/types';

import { DEFAULT_SELECTION, findSortOption } from '../sort/options';
import type { SortOption } from '../sort/options';

const NOT_READ = Symbol();

/** Sorts a list as the personalisation campaign wants it, unless the list has an order of its own. */
export function useProductListDefaultSort(setSort: (sort: SortOption) => void, isSkipped: boolean) {
  const campaignValue = useQueryClient().getQueryData([DY_Selectors.Default_Sort_Campaign]);
  const [lastValue, setLastValue] = useState<unknown>(NOT_READ);
  if (isSkipped || campaignValue === lastValue) return;
  setLastValue(campaignValue);
  setSort(findSortOption(campaignValue) ?? DEFAULT_SELECTION);
}
