import type { ViewStyle } from 'react-native';

/** What is merely hidden a browser would scroll into view when it gets the focus, and leave there. */
export const CLIPPED = { overflow: 'clip' } as unknown as ViewStyle;
