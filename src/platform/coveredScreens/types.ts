import type { ViewStyle } from 'react-native';

export type CoveredScreens = {
  /** For a screen that another covers. */
  style?: ViewStyle;
  /** Whether the navigation itself takes such screens out of the view. */
  areDetached: boolean;
};
