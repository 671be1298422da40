import { FilterModal } from '@/browse/filters/modal/FilterModal';
import { useProductListingsFilters } from '@/browse/listing/hooks';
import { listingPageShape } from '@/catalog/requests/listings';

import { mockSetsResponse } from '../fixtures/setListing';
import { makeStoryWithNavigation } from '../navigation/makeStoryWithNavigation';
import { OpenWindow } from './OpenWindow';

export default { title: 'Modals' };

const doNothing = () => {};

/** The fixtures, parsed like an answer of the platform. */
const listingData = mockSetsResponse.map(listingPageShape);

function FilterModalScreen() {
  const { combinedFilterData } = useProductListingsFilters({
    listingData,
    setSelectedFilters: doNothing,
    setActiveGenderSizeScale: doNothing,
  });
  return (
    <OpenWindow>
      {(isVisible, close) => (
        <FilterModal
          filterData={combinedFilterData}
          handleApplyFilters={doNothing}
          isVisible={isVisible}
          onRequestClose={close}
        />
      )}
    </OpenWindow>
  );
}

export const FilterModalStory = makeStoryWithNavigation(
  [{ name: 'FilterModalScreen', component: FilterModalScreen, options: { title: 'Filter Modal' } }],
  true,
);

FilterModalStory.storyName = 'Filter Modal Storie';
