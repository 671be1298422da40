import { useEffect, useMemo, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Divider } from '@/components/atoms/Divider';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { useToggle } from '@/hooks/useToggle';
import { editSavedSearchTexts } from '@/localization/texts/editSavedSearchTexts';
import { useRootNavigation, useRootRoute } from '@/navigation/screenNavigation';
import { useStoreDispatch } from '@/store/hooks';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';

import { getChosenSegments } from '../../filters/categories';
import { FilterModal } from '../../filters/modal/FilterModal';
import { readAppliedFilters } from '../../filters/selection';
import type { AppliedFilters } from '../../filters/selection';
import { combineSizeByCategoryFacets } from '../../filters/sizes';
import type { SortOption } from '../../sort/options';
import { SortModal } from '../../sort/SortModal';
import { applyEdit } from '../applyEdit';
import { useSavedSearches } from '../hooks';
import { doEditSavedSearch } from '../slice';
import type { SavedSearch, SavedSearchEdit } from '../types';
import { FiltersDescription } from './FiltersDescription';

/** Changes the order and the filters of a saved search. */
export function EditSavedSearchScreen() {
  const { savedSearchKey } = useRootRoute<'EditSavedSearchScreen'>().params;
  const navigation = useRootNavigation();
  const searches = useSavedSearches();
  // Read once, because saving changes the key of the search.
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

type Props = {
  title: string;
  label?: string;
  onPressSection?: () => void;
  /** In place of the label. */
  children?: ReactNode;
  isTappable?: boolean;
};

/** A part of a saved search under its title. */
const EditSection = ({ title, label, onPressSection, children, isTappable = true }: Props) => (
  <OpTouch disabled={!isTappable} onPress={onPressSection} overrideOpacity style={styles.section}>
    <MKText
      color="gray101s"
      letterSpacing={1.2}
      mBpx={4}
      semiBold
      size={5}
      text={title}
      textTransform="uppercase"
    />
    {children ?? <MKText hOrP="h" numberOfLines={3} size={5} text={label} />}
  </OpTouch>
);

/** Returns to the list of the saved search, with its new filters and sort order. */
function useReturnToListing() {
  const navigation = useRootNavigation();
  return (search: SavedSearch) => {
    const { name, slug, categoryId, searchFetchParams, selectedFilters, filterData, sort } = search;
    const selection = {
      selectedFilters,
      filterData,
      selectedSort: sort,
      activeGenderSizeScale: search.activeGenderSizeScale,
    };
    if (slug) {
      navigation.navigate('ProductListingsScreen', { slug, categoryName: name, ...selection });
    } else if (categoryId) {
      navigation.navigate('ProductListingsScreen', { categoryId, categoryName: name, ...selection });
    } else {
      navigation.navigate('SearchResultsScreen', { searchKeyword: name, searchFetchParams, ...selection });
    }
  };
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: DEFAULT_PAD_HORIZONTAL, paddingVertical: 16, width: '100%' },
});
