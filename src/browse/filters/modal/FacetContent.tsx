import { useMemo } from 'react';
import { StyleSheet } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { Accordion } from '@/components/molecules/accordion/Accordion';
import { RangePicker } from '@/components/molecules/range/RangePicker';
import { filterTexts } from '@/localization/texts/filterTexts';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';

import type { ChosenCategories } from '../categories';
import {
  getPriceUpperBound,
  getSelectedPriceRangeFromFilterData,
  isPriceFacet,
  makePriceRangeItems,
} from '../price';
import { isCategoriesFacet } from '../selection';
import { isCombinedSizeByCategoriesFacet } from '../sizes';
import type { FacetValue, FilterFacet, RowsFacet } from '../types';
import { FacetRow, INDENT } from './FacetRow';
import { SizesByCategoryDropDown } from './SizesByCategoryDropDown';
import type { FilterDraft } from './useFilterDraft';
import type { useSizeAttributes } from './useSizeAttributes';

/** A facet as a row that opens. Some show all of their content as one. */
export function getFacetContent(facet: FilterFacet) {
  const isOne = isPriceFacet(facet) || isCategoriesFacet(facet) || isCombinedSizeByCategoriesFacet(facet);
  const rows = (facet as RowsFacet).subListData;
  return { facet, subListData: isOne ? rows.slice(0, 1) : rows };
}

type Props = {
  facet: FilterFacet;
  row: FacetValue;
  draft: FilterDraft;
  /** The filter model before the shopper's changes. */
  filterData: readonly FilterFacet[];
  sizes: ReturnType<typeof useSizeAttributes>;
};

/** What an open facet shows. */
export function FacetContent({ facet, row, draft, filterData, sizes }: Props) {
  if (isPriceFacet(facet)) return <PriceRange draft={draft} filterData={filterData} />;
  if (isCombinedSizeByCategoriesFacet(facet)) {
    return (
      <SizesByCategoryDropDown
        genderOfSelectedSizeScale={sizes.gender}
        indexOfSelectedBrandSizeScale={sizes.brandIndex}
        onPressSize={draft.toggleSize}
        setSizeAttributePickerVisibility={sizes.setPicker}
        sizeScalesByCategory={facet.subListData}
      />
    );
  }
  if (isCategoriesFacet(facet)) {
    return (
      <CategoryTree
        categories={(facet as RowsFacet).subListData}
        chosen={draft.chosen}
        onPress={draft.toggleCategory}
      />
    );
  }
  return (
    <FacetRow
      isSelected={row.meta.isSelected}
      onPress={pressed => draft.toggleRow(facet, pressed)}
      row={row}
    />
  );
}

function PriceRange({ draft, filterData }: Pick<Props, 'draft' | 'filterData'>) {
  const upperBound = getPriceUpperBound(filterData.find(isPriceFacet));
  const items = useMemo(() => makePriceRangeItems(upperBound), [upperBound]);
  return (
    <RangePicker
      fromLabel={filterTexts.priceFrom}
      initialRange={getSelectedPriceRangeFromFilterData(draft.facets)}
      items={items}
      onChange={draft.setPriceRange}
      style={styles.range}
      untilLabel={filterTexts.priceUntil}
    />
  );
}

type TreeProps = {
  categories: readonly FacetValue[];
  chosen: ChosenCategories;
  onPress: (category: FacetValue) => void;
};

/** Categories as an accordion. Those without sub-categories can be ticked. */
export const CategoryTree = ({ categories, chosen, onPress }: TreeProps) =>
  categories.map(category =>
    category.subListData?.length ? (
      <Accordion
        data={[category]}
        key={category.value}
        listItemProps={{
          renderListItem: ({ description, deep = 0 }) => <MKText mLpx={INDENT * deep} text={description} />,
          useFlatList: false,
        }}
        subListItemProps={{
          renderSubListItem: ({ subListItem }) => (
            <CategoryTree categories={[subListItem]} chosen={chosen} onPress={onPress} />
          ),
        }}
        useFlatList={false}
      />
    ) : (
      <FacetRow
        depth={category.deep}
        isSelected={!!chosen[category.value]}
        key={category.value}
        onPress={onPress}
        row={category}
      />
    ),
  );

const styles = StyleSheet.create({ range: { padding: DEFAULT_PAD_HORIZONTAL } });
