import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';

import {
  useDoFetchCategoriesSizeScales,
  useGetTopCategoriesWithoutSizeScale,
} from '@/catalog/categories/hooks';
import { GENDER } from '@/catalog/model/enumerations';
import type { FilterSegment } from '@/catalog/requests/listings';
import { MKButton } from '@/components/atoms/MKButton';
import { MKPicker } from '@/components/atoms/MKPicker';
import { MKText } from '@/components/atoms/MKText';
import { Accordion } from '@/components/molecules/accordion/Accordion';
import { MKBottomButtonContainer } from '@/components/molecules/MKBottomButtonContainer';
import { MKModal } from '@/components/organisms/modals/MKModal';
import { useFnAfterValueHasChanged } from '@/hooks/valueChanges';
import { toTitleCase } from '@/localization/format/names';
import { buttonTexts } from '@/localization/texts/buttonTexts';
import { filterTexts } from '@/localization/texts/filterTexts';
import { IOS } from '@/platform/device';

import {
  getAllSelectedFacets,
  getHasAtLeastOneSelectedSizeFacet,
  getLabelForSelectedFacetsRow,
} from '../selection';
import type { AppliedFilters } from '../selection';
import { isCombinedSizeByCategoriesFacet, separateSizeFacets } from '../sizes';
import { EMPTY_FILTER_DATA } from '../types';
import type { FilterFacet } from '../types';
import { FacetContent, getFacetContent } from './FacetContent';
import { useFilterDraft } from './useFilterDraft';
import { useSizeAttributes } from './useSizeAttributes';

type Props = {
  isVisible: boolean;
  onRequestClose: () => void;
  /** Gets the shopper's choice. The owner hides the modal. */
  handleApplyFilters: (...applied: AppliedFilters) => void;
  /** What can be filtered by, with the sizes in one facet. */
  filterData?: FilterFacet[];
  /** In whose size scale the list's sizes were chosen. */
  genderSizeScale?: GENDER;
  filterSegments?: FilterSegment[];
};

const hasSameContent = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);

/** Lets the shopper narrow a list. Nothing changes before it is applied. */
export function FilterModal({
  isVisible,
  onRequestClose,
  handleApplyFilters,
  filterData = EMPTY_FILTER_DATA,
  genderSizeScale = GENDER.MEN,
  filterSegments,
}: Props) {
  const draft = useFilterDraft({ isVisible, filterData, filterSegments });
  const { facets, categories, rows, selection } = draft;
  const sizeFacets = facets.find(isCombinedSizeByCategoriesFacet)?.subListData ?? [];
  const sizes = useSizeAttributes(genderSizeScale, sizeFacets);
  useFetchSizeScales(filterData);
  useFnAfterValueHasChanged(isVisible, () => !isVisible && sizes.hidePicker());

  const isScaleChanged = getHasAtLeastOneSelectedSizeFacet(rows) && genderSizeScale !== sizes.gender;
  const canApply =
    isScaleChanged ||
    !hasSameContent(selection, getAllSelectedFacets(filterData)) ||
    categories.length < draft.preselectedCount;

  const close = () => (!IOS && sizes.isPickerVisible ? sizes.cancelPicker() : onRequestClose());
  const reset = () => {
    draft.reset();
    sizes.resetGender();
  };

  return (
    <MKModal
      navRightProps={{
        disabled: selection.length === 0,
        mkTextProps: { color: 'red', size: 3, text: filterTexts.reset },
        onPress: reset,
      }}
      navTitle={toTitleCase(filterTexts.filter)}
      onRequestClose={close}
      visible={isVisible}>
      <Accordion
        data={facets.map(getFacetContent)}
        flatListProps={FILL}
        listItemProps={{
          renderListItem: ({ facet }) => (
            <MKText
              text={[facet.description, getLabelForSelectedFacetsRow(facet, categories)]
                .filter(Boolean)
                .join(' ')}
            />
          ),
          onExpandedChange: (isExpanded, { facet }) => {
            if (!isExpanded && isCombinedSizeByCategoriesFacet(facet)) sizes.hidePicker();
          },
          useFlatList: false,
        }}
        subListItemProps={{
          renderSubListItem: ({ subListItem, parentListItem: { facet } }) => (
            <FacetContent
              draft={draft}
              facet={facet}
              filterData={filterData}
              row={subListItem}
              sizes={sizes}
            />
          ),
        }}
      />
      <MKBottomButtonContainer>
        <MKButton
          disabled={!canApply}
          onPress={() => handleApplyFilters(separateSizeFacets(facets), sizes.gender, categories)}
          text={selection.length > 0 ? `${buttonTexts.apply} (${selection.length})` : buttonTexts.apply}
          width="100%"
        />
      </MKBottomButtonContainer>
      <MKPicker {...sizes.pickerProps} />
    </MKModal>
  );
}

/** Fetches the size scales of the offered categories, for the labels of the sizes. */
function useFetchSizeScales(filterData: readonly FilterFacet[]) {
  const findCategoriesWithout = useGetTopCategoriesWithoutSizeScale();
  const fetchSizeScales = useDoFetchCategoriesSizeScales();
  const fetchMissing = useEffectEvent(() => {
    const categoryIds = findCategoriesWithout(separateSizeFacets(filterData));
    if (categoryIds.length > 0) fetchSizeScales(categoryIds);
  });
  useEffect(() => fetchMissing(), [filterData]);
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
const FILL = { style: styles.fill };
