import { useEffect, useMemo, useState } from 'react';

import { Divider } from '@/components/atoms/Divider';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { useToggle } from '@/hooks/useToggle';
import { editSavedSearchTexts } from '@/localization/texts/editSavedSearchTexts';
import { useRootNavigation, useRootRoute } from '@/navigation/screenNavigation';
import { useStoreDispatch } from '@/store/hooks';

import { readAppliedFilters } from '../../filters/applied';
import type { AppliedFilters } from '../../filters/applied';
import { getChosenSegments } from '../../filters/categories';
import { FilterModal } from '../../filters/modal/FilterModal';
import { combineSizeByCategoryFacets } from '../../filters/sizes';
import { SortModal } from '../../sort/SortModal';
import type { SortOption } from '../../sort/options';
import { doEditSavedSearch } from '../actions';
import { applyEdit } from '../applyEdit';
import { useSavedSearches } from '../hooks';
import type { SavedSearch, SavedSearchEdit } from '../types';
import { EditSection } from './EditSection';
import { FiltersDescription } from './FiltersDescription';
import { useReturnToListing } from './useReturnToListing';

/** Changes the order and the filters of a saved search. */
export function EditSavedSearchScreen() {
  const { savedSearchKey } = useRootRoute<'EditSavedSearchScreen'>().params;
  const navigation = useRootNavigation();
  const searches = useSavedSearches();
  // Saving gives the search another key, under which this screen must not look for it.
  const [saved] = useState(() =>
    Object.hasOwn(searches, savedSearchKey) ? searches[savedSearchKey] : undefined,
  );

  useEffect(() => {
    if (!saved) navigation.goBack();
  }, [saved, navigation]);
  return saved ? <SavedSearchEditor saved={saved} /> : <MKContainer />;
}

function SavedSearchEditor({ saved }: { saved: SavedSearch }) {
  const { navigatedFromListings } = useRootRoute<'EditSavedSearchScreen'>().params;
  const navigation = useRootNavigation();
  const returnToListing = useReturnToListing();
  const dispatch = useStoreDispatch();
  const [areFiltersVisible, toggleFilters] = useToggle();
  const [areSortsVisible, toggleSorts] = useToggle();
  const unchanged: SavedSearchEdit = { activeGenderSizeScale: saved.activeGenderSizeScale };
  const [edit, setEdit] = useState(unchanged);
  const edited = applyEdit(saved, edit);
  const { sort, selectedFilters, activeGenderSizeScale } = edited;

  const filterData = edit.filters ?? saved.filterData;
  const combinedFilterData = useMemo(() => combineSizeByCategoryFacets(filterData), [filterData]);

  const handleApplySort = (sortSelection: SortOption) => {
    toggleSorts(false);
    setEdit({ ...edit, sortSelection });
  };
  const handleApplyFilters = (...applied: AppliedFilters) => {
    const [filters, , selectedCategories] = applied;
    const { gender } = readAppliedFilters(...applied);
    toggleFilters(false);
    setEdit({ ...edit, filters, selectedCategories, activeGenderSizeScale: gender });
  };
  const handleSaveSearchPress = () => {
    dispatch(doEditSavedSearch({ ...edit, keyBeingEdited: saved.key }));
    if (navigatedFromListings) returnToListing(edited);
    else navigation.goBack();
  };

  return (
    <MKContainer>
      <FilterModal
        filterData={combinedFilterData}
        filterSegments={getChosenSegments(selectedFilters)}
        genderSizeScale={activeGenderSizeScale}
        handleApplyFilters={handleApplyFilters}
        isVisible={areFiltersVisible}
        onRequestClose={() => toggleFilters(false)}
      />
      <SortModal
        handleApplySort={handleApplySort}
        isVisible={areSortsVisible}
        onRequestClose={() => toggleSorts(false)}
        selection={sort}
      />
      <MKScrollView>
        <EditSection isTappable={false} label={saved.name} title={editSavedSearchTexts.query} />
        <Divider />
        <EditSection
          label={sort.label}
          onPressSection={() => toggleSorts(true)}
          title={editSavedSearchTexts.soryBy}
        />
        <Divider />
        <EditSection onPressSection={() => toggleFilters(true)} title={editSavedSearchTexts.filters}>
          <FiltersDescription
            genderSizeScale={activeGenderSizeScale}
            largeText
            selectedFilters={selectedFilters}
          />
        </EditSection>
        <Divider />
      </MKScrollView>
      <MKButton
        disabled={edited.key === applyEdit(saved, unchanged).key}
        onPress={handleSaveSearchPress}
        text={editSavedSearchTexts.save}
        useBottomDefaults
      />
    </MKContainer>
  );
}
