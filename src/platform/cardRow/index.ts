import type { ScrollViewProps, ViewStyle } from 'react-native';

/** Lets a horizontal list snap with a card in its middle: at these scroll offsets, one for each card. */
export const makeCardRow = (places: number[]): { row: ScrollViewProps; card?: ViewStyle } => ({
  row: { decelerationRate: 'fast', snapToOffsets: places },
});
