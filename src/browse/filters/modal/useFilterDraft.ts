import { useState } from 'react';

import type { FilterSegment } from '@/catalog/requests/listings';

import { arraySelectedCategories, categoriesFromFilterSegments, toggleCategory } from '../categories';
import type { ChosenCategories } from '../categories';
import { isPriceFacet, isWholeRange, toRangeText } from '../price';
import type { PriceRange } from '../price';
import { setSelectableValue } from '../rows';
import {
  getAllSelectedFacets,
  getRowIdentity,
  isCategoriesFacet,
  resetFacetSelectionState,
} from '../selection';
import { combineSizeByCategoryFacets, isCombinedSizeByCategoriesFacet, separateSizeFacets } from '../sizes';
import type { FacetValue, FilterFacet, RowsFacet } from '../types';

type Options = { isVisible: boolean; filterData: FilterFacet[]; filterSegments?: FilterSegment[] };

/** Starts with the categories of the list, and is reset when those change. */
function useChosenCategories(filterSegments?: FilterSegment[]) {
  const preselected = categoriesFromFilterSegments(filterSegments);
  const ids = Object.keys(preselected).join();
  const [chosen, setChosen] = useState<ChosenCategories>(preselected);
  const [lastIds, setLastIds] = useState(ids);
  if (ids && ids !== lastIds) {
    setLastIds(ids);
    setChosen(preselected);
  }
  return { chosen, setChosen, preselectedCount: Object.keys(preselected).length };
}

/** A new model in which each row has the state that the shopper has given it in the draft. */
function keepChoices(filterData: readonly FilterFacet[], draft: readonly FilterFacet[]): FilterFacet[] {
  const separate = (facets: readonly FilterFacet[]) => separateSizeFacets(facets) as RowsFacet[];
  const rows = separate(draft).flatMap(({ subListData }) => subListData);
  const metas = new Map(rows.map(row => [getRowIdentity(row), row.meta]));
  const keep = (row: FacetValue) => ({ ...row, meta: metas.get(getRowIdentity(row)) ?? row.meta });
  return combineSizeByCategoryFacets(
    separate(filterData).map(facet => ({ ...facet, subListData: facet.subListData.map(keep) })),
  );
}

/** The shopper's changes in the filter modal, until they are applied. */
export function useFilterDraft({ isVisible, filterData, filterSegments }: Options) {
  const [facets, setFacets] = useState(filterData);
  const [shown, setShown] = useState({ isVisible, filterData });
  if (shown.isVisible !== isVisible || shown.filterData !== filterData) {
    setShown({ isVisible, filterData });
    if (isVisible && shown.isVisible) setFacets(keepChoices(filterData, facets));
    // Not reset while the modal slides away.
    else if (isVisible || shown.filterData !== filterData) setFacets(filterData);
  }
  const { chosen, setChosen, preselectedCount } = useChosenCategories(filterSegments);

  const changeRows = (isMeant: (facet: FilterFacet) => boolean, change: (row: FacetValue) => FacetValue) =>
    setFacets(current =>
      current.map(facet =>
        isMeant(facet) ? { ...facet, subListData: (facet as RowsFacet).subListData.map(change) } : facet,
      ),
    );
  const toggleIf = (isPressed: (row: FacetValue) => boolean) => (row: FacetValue) =>
    isPressed(row) ? setSelectableValue(row, !row.meta.isSelected) : row;

  const rows = getAllSelectedFacets(facets);
  const categories = arraySelectedCategories(chosen);
  return {
    facets,
    chosen,
    categories,
    rows,
    selection: [...rows, ...categories],
    preselectedCount,

    toggleRow: (pressedFacet: FilterFacet, pressed: FacetValue) =>
      changeRows(
        facet => facet === pressedFacet,
        toggleIf(row => row === pressed),
      ),
    toggleSize: ({ groupsOn, value }: FacetValue) =>
      setFacets(current =>
        current.map(facet =>
          isCombinedSizeByCategoriesFacet(facet)
            ? {
                ...facet,
                subListData: facet.subListData.map(sizes =>
                  sizes.dynamic === groupsOn
                    ? { ...sizes, subListData: sizes.subListData.map(toggleIf(row => row.value === value)) }
                    : sizes,
                ),
              }
            : facet,
        ),
      ),
    setPriceRange: (range: PriceRange) =>
      setFacets(current =>
        current.map(facet => {
          if (!isPriceFacet(facet)) return facet;
          const [row] = (facet as RowsFacet).subListData;
          const meta = {
            ...row!.meta,
            modifiedValue: toRangeText(range),
            isSelected: !isWholeRange(facet, range),
          };
          return { ...facet, subListData: [{ ...row!, meta }] };
        }),
      ),
    toggleCategory: (row: FacetValue) => {
      const tree = facets.find(isCategoriesFacet) as RowsFacet | undefined;
      setChosen(current => toggleCategory(current, row, tree?.subListData ?? []));
    },
    reset() {
      setFacets(current => current.map(resetFacetSelectionState));
      setChosen({});
    },
  };
}

export type FilterDraft = ReturnType<typeof useFilterDraft>;
