import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { useSizeScaleById } from '@/catalog/categories/hooks';
import { FilterType } from '@/catalog/model/enumerations';
import type { GENDER } from '@/catalog/model/enumerations';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { OpTouch } from '@/components/atoms/OpTouch';
import { filterTexts } from '@/localization/texts/filterTexts';
import { Colors } from '@/styles/colors';
import { convertWidth, WIDTH } from '@/styles/dimensions';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';

import type { FacetValue, RowsFacet } from '../types';
import { getSizeItems } from './sizeItems';
import type { SizeItem } from './sizeItems';

/** The two settings of the size filter: the gender whose scale is shown, and the top category. */
export type SizeAttribute = 'gender' | 'brand';

type Props = {
  /** One facet for each top category. */
  sizeScalesByCategory: readonly RowsFacet[];
  indexOfSelectedBrandSizeScale: number;
  genderOfSelectedSizeScale: GENDER;
  onPressSize: (row: FacetValue) => void;
  setSizeAttributePickerVisibility: (picker: { type: SizeAttribute; isVisible: boolean }) => void;
};

const getGenderLabel = (gender: GENDER) =>
  filterTexts.genders.find(({ genderKey }) => genderKey === gender)?.label ?? '';

/** The sizes of one top category in a grid. */
export function SizesByCategoryDropDown({
  sizeScalesByCategory,
  indexOfSelectedBrandSizeScale,
  genderOfSelectedSizeScale,
  onPressSize,
  setSizeAttributePickerVisibility,
}: Props) {
  // Another list may offer fewer categories than the one that the choice was made in.
  const facet = (sizeScalesByCategory[indexOfSelectedBrandSizeScale] ?? sizeScalesByCategory[0])!;
  const scales = useSizeScaleById(facet.dynamic!);
  const items = useMemo(
    () => getSizeItems(facet, genderOfSelectedSizeScale, scales),
    [facet, genderOfSelectedSizeScale, scales],
  );
  const open = (type: SizeAttribute) => () => setSizeAttributePickerVisibility({ type, isVisible: true });

  return (
    <View style={styles.container}>
      <View style={styles.buttons}>
        <SelectionButton
          label={filterTexts.filterTypes[FilterType.Gender]!}
          onPress={open('gender')}
          selectedValue={getGenderLabel(genderOfSelectedSizeScale)}
        />
        {sizeScalesByCategory.length > 1 && (
          <SelectionButton
            label={filterTexts.brand}
            onPress={open('brand')}
            selectedValue={facet.description}
          />
        )}
      </View>
      <View style={styles.grid}>
        {items.map(item => (
          <SizeCell item={item} key={item.row.value} onPress={onPressSize} />
        ))}
      </View>
    </View>
  );
}

function SizeCell({ item, onPress }: { item: SizeItem; onPress: Props['onPressSize'] }) {
  const { row, label, isConverted } = item;
  const { isSelected } = row.meta;
  return (
    <OpTouch
      aria-pressed={isSelected}
      backgroundColor={isSelected && isConverted ? 'white250s' : 'white'}
      onPress={() => onPress(row)}
      style={[styles.cell, isSelected && styles.selectedCell]}>
      <MKText numberOfLines={1} size={5} text={label} textAlign="center" />
    </OpTouch>
  );
}

const COLUMNS = 3;
const GAP = 8;

type ButtonProps = {
  label: string;
  selectedValue: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Shows what is chosen, and opens a picker to change it. */
const SelectionButton = ({ label, selectedValue, onPress, style }: ButtonProps) => (
  <OpTouch onPress={onPress} style={[styles.button, style]}>
    <MKView flexShrink={1}>
      <MKText color="gray101s" size={5} text={label} />
      <MKText numberOfLines={1} text={selectedValue} />
    </MKView>
    <MKImage dimensions={ARROW} image="arrowDropdown" />
  </OpTouch>
);

const ARROW = { height: convertWidth(4), width: convertWidth(8) };

const styles = StyleSheet.create({
  buttons: { gap: GAP },
  cell: {
    alignItems: 'center',
    borderColor: Colors.gray196s,
    borderWidth: 1,
    height: convertWidth(40),
    justifyContent: 'center',
    width: Math.floor((WIDTH - 2 * DEFAULT_PAD_HORIZONTAL - (COLUMNS - 1) * GAP) / COLUMNS),
  },
  container: { gap: GAP, paddingHorizontal: DEFAULT_PAD_HORIZONTAL, paddingVertical: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  selectedCell: { borderColor: Colors.red },
  button: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    borderColor: Colors.gray204s,
    borderWidth: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
});
