import { useIsFetching, useQueryClient } from '@tanstack/react-query';
import { useCallback, useMemo, useState } from 'react';

import { DY_Selectors } from '@/analytics/personalisation/types';
import { useTopCategories } from '@/catalog/categories/hooks';
import type { GENDER } from '@/catalog/model/enumerations';
import type { ListingPage } from '@/catalog/requests/listings';
import { useToggle } from '@/hooks/useToggle';

import { reduceCategories } from '../filters/categories';
import { flattenFacetsGroup } from '../filters/flattenFacetsGroup';
import { readAppliedFilters } from '../filters/selection';
import type { AppliedFilters } from '../filters/selection';
import { combineSizeByCategoryFacets } from '../filters/sizes';
import { EMPTY_FILTER_DATA } from '../filters/types';
import type { FacetValue, FilterFacet } from '../filters/types';
import { DEFAULT_SELECTION, findSortOption } from '../sort/options';
import type { SortOption } from '../sort/options';

type Options = {
  /** A model that was kept, with its choices. */
  initialFilters?: FilterFacet[];
  /** The list's pages. */
  listingData?: readonly ListingPage[];
  setSelectedFilters: (rows: FacetValue[]) => void;
  setActiveGenderSizeScale: (gender?: GENDER) => void;
};

/**
 * The filter model of a list. It is created from the first unfiltered page and then kept, because pages that are
 * filtered lack the other options.
 */
export function useProductListingsFilters({
  initialFilters = EMPTY_FILTER_DATA,
  listingData,
  setSelectedFilters,
  setActiveGenderSizeScale,
}: Options) {
  const [ownFilterData, setFilterData] = useState(initialFilters);
  const [isFilterVisible, setFilterVisibility] = useToggle();

  const page = listingData?.[0];
  const firstPage = useFirstValue(page?.facetGroups?.length ? page : undefined);
  const categories = useTopCategories();
  const topCategories = useFirstValue(categories.result.length > 0 ? categories : undefined);
  const areCategoriesOnTheirWay = useIsFetching({ queryKey: ['fetch-categories-top'] }) > 0 && !topCategories;
  const builtFilterData = useMemo(
    () =>
      firstPage && !areCategoriesOnTheirWay
        ? reduceCategories(flattenFacetsGroup(firstPage, topCategories))
        : EMPTY_FILTER_DATA,
    [firstPage, topCategories, areCategoriesOnTheirWay],
  );
  const filterData = ownFilterData.length > 0 ? ownFilterData : builtFilterData;

  const handleApplyFilters = useCallback(
    (...applied: AppliedFilters) => {
      const { selectedFilters, gender } = readAppliedFilters(...applied);
      setFilterVisibility(false);
      setSelectedFilters(selectedFilters);
      setActiveGenderSizeScale(gender);
      setFilterData(applied[0]);
    },
    [setFilterVisibility, setSelectedFilters, setActiveGenderSizeScale],
  );

  return {
    filterData,
    setFilterData,
    isFilterVisible,
    setFilterVisibility,
    combinedFilterData: useMemo(() => combineSizeByCategoryFacets(filterData), [filterData]),
    hasFilters: filterData.some(({ subListData }) => subListData.length > 0),
    handleApplyFilters,
    filterSegments: page?.filterSegments ?? undefined,
  };
}

const NOT_READ = Symbol();

/** Sorts a list as the personalisation campaign wants it, unless the list has an order of its own. */
export function useProductListDefaultSort(setSort: (sort: SortOption) => void, isSkipped: boolean) {
  const campaignValue = useQueryClient().getQueryData([DY_Selectors.Default_Sort_Campaign]);
  const [lastValue, setLastValue] = useState<unknown>(NOT_READ);
  if (isSkipped || campaignValue === lastValue) return;
  setLastValue(campaignValue);
  setSort(findSortOption(campaignValue) ?? DEFAULT_SELECTION);
}

/** Returns the first defined value, and ignores later ones. */
export function useFirstValue<Value>(value: Value | undefined): Value | undefined {
  const [first, setFirst] = useState(value);
  if (first === undefined && value !== undefined) setFirst(value);
  return first ?? value;
}
