import type { ViewStyle } from 'react-native';

/** Cuts off what stands beyond the edges of a view. */
export const CLIPPED: ViewStyle = { overflow: 'hidden' };
