import { FilterModal } from '@/browse/filters/modal/FilterModal';
import { useProductListingsFilters } from '@/browse/listing/hooks';
import { listingPageShape } from '@/catalog/requests/listings';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { useToggle } from '@/hooks/useToggle';

import { mockSetsResponse } from '../fixtures/setListing';
import { makeStoryWithNavigation } from '../navigation/makeStoryWithNavigation';

export default { title: 'Modals' };

const doNothing = () => {};

/** As the app reads what it has asked for. */
const listingData = mockSetsResponse.map(listingPageShape);

/** Where the window is closed it can be opened again: it lies over the way back to the list of stories. */
function FilterModalScreen() {
  const [isVisible, toggleVisibility] = useToggle(true);
  const { combinedFilterData } = useProductListingsFilters({
    listingData,
    setSelectedFilters: doNothing,
    setActiveGenderSizeScale: doNothing,
  });
  return (
    <MKContainer pAllpx={20}>
      <MKButton onPress={() => toggleVisibility(true)} text="Open" />
      <FilterModal
        filterData={combinedFilterData}
        handleApplyFilters={doNothing}
        isVisible={isVisible}
        onRequestClose={() => toggleVisibility(false)}
      />
    </MKContainer>
  );
}

export const FilterModalStory = makeStoryWithNavigation(
  [{ name: 'FilterModalScreen', component: FilterModalScreen, options: { title: 'Filter Modal' } }],
  true,
);

FilterModalStory.storyName = 'Filter Modal Storie';
