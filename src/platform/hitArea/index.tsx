import type { Insets } from 'react-native';

/** Extends a touchable's press area in browsers. Phones support `hitSlop` themselves. */
export const HitArea = (_props: { slop: Insets | number }) => null;
