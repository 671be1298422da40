import { StyleSheet } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { MKSelectableRow } from '@/components/molecules/rows/MKSelectableRow';
import { toTitleCase } from '@/localization/format/names';
import { filterTexts } from '@/localization/texts/filterTexts';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';

import type { FacetValue } from '../types';
import { ColorBall } from './ColorBall';

type Props = {
  row: FacetValue;
  isSelected: boolean;
  onPress: (row: FacetValue) => void;
  /** How far below the top it stands. */
  depth?: number;
};

const getColorName = ({ value, meta }: FacetValue): string | undefined =>
  meta.parentKeyVal.key === 'colors' ? filterTexts.colorValues[Number(value)] : undefined;

/** The platform sends most names in capitals, which are converted. Category names are already right. */
function getLabel(row: FacetValue): string {
  const name = getColorName(row) ?? row.description ?? '';
  return row.meta.parentKeyVal.key === 'categories' ? name : toTitleCase(name);
}

/** A row to tick. */
export function FacetRow({ row, isSelected, onPress, depth = 0 }: Props) {
  return (
    <MKSelectableRow
      isSelected={isSelected}
      item={row}
      onPress={onPress}
      style={[styles.row, { paddingLeft: DEFAULT_PAD_HORIZONTAL + depth * INDENT }]}
      toggleType="checkmark">
      {getColorName(row) && <ColorBall colorId={Number(row.value)} />}
      <MKText text={getLabel(row)} />
    </MKSelectableRow>
  );
}

/** Of each step down the tree of categories. */
export const INDENT = 16;

const styles = StyleSheet.create({ row: { paddingRight: DEFAULT_PAD_HORIZONTAL, paddingVertical: 12 } });
