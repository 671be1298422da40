import type { ViewStyle } from 'react-native';

/**
 * "clip", because with "hidden" a browser scrolls the view when something hidden in it gets the focus, and never
 * scrolls back.
 */
export const CLIPPED = { overflow: 'clip' } as unknown as ViewStyle;
