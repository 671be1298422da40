import type { GENDER } from '@/catalog/model/enumerations';
import { useToggle } from '@/hooks/useToggle';

import { getChosenSegments } from '../filters/categories';
import { FilterModal } from '../filters/modal/FilterModal';
import type { AppliedFilters } from '../filters/selection';
import type { FacetValue } from '../filters/types';
import type { useProductListingsFilters } from '../listing/hooks';
import { OptionsScroller } from '../options/OptionsScroller';
import type { OptionsScrollerProps } from '../options/OptionsScroller';
import type { SortOption } from '../sort/options';
import { SortModal } from '../sort/SortModal';

interface Props extends Omit<
  OptionsScrollerProps,
  'handleOpenFilters' | 'handleOpenSorts' | 'hasFilters' | 'selectedSort' | 'filterCount'
> {
  /** Those in force. */
  filters: readonly FacetValue[];
  filterModel: ReturnType<typeof useProductListingsFilters>;
  /** In whose size scale the list's sizes were chosen. */
  gender?: GENDER;
  handleApplyFilters: (...applied: AppliedFilters) => void;
  sort: SortOption;
  setSort: (sort: SortOption) => void;
  /** Hides the bar, but keeps the modals mounted with their selections. */
  isBarVisible?: boolean;
}

/** The bar above a list, with the modals that it opens. */
export function ListControls({
  filters,
  filterModel,
  gender,
  handleApplyFilters,
  sort,
  setSort,
  isBarVisible = true,
  ...options
}: Props) {
  const [areSortsVisible, toggleSorts] = useToggle();
  const { combinedFilterData, filterSegments, isFilterVisible, setFilterVisibility, hasFilters } =
    filterModel;

  // Selected categories replace those for which the list was opened.
  const chosenSegments = getChosenSegments(filters);

  const handleApplySort = (chosen: SortOption) => {
    toggleSorts(false);
    setSort(chosen);
  };
  return (
    <>
      <FilterModal
        filterData={combinedFilterData}
        filterSegments={chosenSegments.length > 0 ? chosenSegments : filterSegments}
        genderSizeScale={gender}
        handleApplyFilters={handleApplyFilters}
        isVisible={isFilterVisible}
        onRequestClose={() => setFilterVisibility(false)}
      />
      <SortModal
        handleApplySort={handleApplySort}
        isVisible={areSortsVisible}
        onRequestClose={() => toggleSorts(false)}
        selection={sort}
      />
      {isBarVisible && (
        <OptionsScroller
          {...options}
          filterCount={filters.length}
          handleOpenFilters={() => setFilterVisibility(true)}
          handleOpenSorts={() => toggleSorts(true)}
          hasFilters={hasFilters}
          selectedSort={sort.label}
        />
      )}
    </>
  );
}
