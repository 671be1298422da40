import { useInfiniteQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useRef, useState } from 'react';

import type { GENDER } from '@/catalog/model/enumerations';
import { useRefresh } from '@/hooks/useBusy';

import type { FacetValue, FilterFacet } from '../filters/types';
import { useProductListDefaultSort, useProductListingsFilters } from '../listing/hooks';
import { getEntries, listingQuery } from '../listing/queryProductListings';
import { LISTINGS_QUERY_KEY_BASE, SEARCH_QUERY_KEY_BASE } from '../listing/types';
import type { QueryKeyBase } from '../listing/types';
import type { SearchFetchParams } from '../search/intent';
import { DEFAULT_SELECTION } from '../sort/options';
import type { SortOption } from '../sort/options';

/** Which products a list shows. */
export type ListedProducts = {
  category?: { id: number; name: string };
  /** Of a category, in place of `category`. */
  slug?: string;
  /** What the slug stands for. */
  nameOfSlug?: string;
  searchKeywordAndParams?: {
    keyword: string;
    /** None while the term is being resolved. */
    searchFetchParams?: SearchFetchParams;
  };
  /** The search term is still being resolved. */
  isLoadingFromSRP?: boolean;
};

/** The choices that a list starts with. Those that its host changes later are applied then. */
export type InitialChoice = {
  initialSelectedFilters?: FacetValue[];
  initialSelectedSort?: SortOption;
  initialFilters?: FilterFacet[];
  initialActiveGenderSizeScale?: GENDER;
};

const NO_FILTERS: FacetValue[] = [];

/** Applies later values of a prop. Its first value is the initial state. */
function useLaterValue<Value>(value: Value, apply: (value: Value) => void) {
  const [last, setLast] = useState(value);
  if (value === last) return;
  setLast(value);
  apply(value);
}

/** The products of a list, with everything that the shopper has chosen in it. */
export function useListing({
  category,
  slug,
  searchKeywordAndParams,
  isLoadingFromSRP,
  initialSelectedSort,
  initialSelectedFilters,
  initialFilters,
  initialActiveGenderSizeScale,
}: ListedProducts & InitialChoice) {
  const [sort, setSort] = useState(initialSelectedSort ?? DEFAULT_SELECTION);
  const [filters, setFilters] = useState(initialSelectedFilters ?? NO_FILTERS);
  const [gender, setGender] = useState(initialActiveGenderSizeScale);
  const queryKeyType: QueryKeyBase = searchKeywordAndParams ? SEARCH_QUERY_KEY_BASE : LISTINGS_QUERY_KEY_BASE;
  useProductListDefaultSort(setSort, !!searchKeywordAndParams || !!initialSelectedSort);

  const query = useInfiniteQuery({
    ...listingQuery([
      queryKeyType,
      {
        filters,
        sort,
        searchFetchParams: searchKeywordAndParams?.searchFetchParams,
        catId: category?.id,
        slug: slug || undefined,
        gender,
      },
    ]),
    enabled: !isLoadingFromSRP,
  });
  const pages = query.data?.pages;
  const filterModel = useProductListingsFilters({
    initialFilters,
    listingData: pages,
    setSelectedFilters: setFilters,
    setActiveGenderSizeScale: setGender,
  });

  const [editCount, setEditCount] = useState(0);
  useLaterValue(initialSelectedFilters, rows => {
    if (!rows) return;
    setFilters(rows);
    // It may be the list's first gender again, while the shopper has chosen another since.
    setGender(initialActiveGenderSizeScale);
    setEditCount(editCount + 1);
  });
  useLaterValue(initialSelectedSort, option => option && setSort(option));
  useLaterValue(initialFilters, model => model && filterModel.setFilterData(model));
  useLaterValue(initialActiveGenderSizeScale, setGender);

  const { refetch } = query;
  const isNew = useRef(true);
  useEffect(() => {
    // Refreshes cached products when the shopper returns to an earlier selection.
    if (!isNew.current) void refetch({ cancelRefetch: false });
    isNew.current = false;
  }, [sort, filters, gender, refetch]);

  const { isRefreshing, refresh } = useRefresh(refetch);
  return {
    filterModel,
    query,
    queryKeyType,
    sort,
    setSort,
    filters,
    gender,
    /** How often its host has changed the filters. */
    editCount,
    firstPage: pages?.[0],
    entries: useMemo(() => getEntries(pages), [pages]),
    total: pages?.[0]?.products?.totalItems,
    isLoading: query.status === 'pending',
    isRefreshing,
    refresh,
  };
}

export type Listing = ReturnType<typeof useListing>;
