import { StyleSheet } from 'react-native';
import type { ScrollViewProps, ViewStyle } from 'react-native';

import { enableMouseDrag } from '@/platform/mouseDrag';

enableMouseDrag();

const styles = StyleSheet.create({
  row: { scrollSnapType: 'x mandatory' } as ViewStyle,
  card: { scrollSnapAlign: 'center' } as ViewStyle,
});
const rules = { row: { style: styles.row }, card: styles.card };

/** Lets a horizontal list snap with a card in its middle. The browser computes the offsets itself. */
export const makeCardRow = (_places: number[]): { row: ScrollViewProps; card: ViewStyle } => rules;
