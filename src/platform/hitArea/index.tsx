import type { Insets } from 'react-native';

/** Stands inside a touchable that takes presses beyond its edges. A phone does that by itself. */
export const HitArea = (_props: { slop: Insets | number }) => null;
