import type { ViewStyle } from 'react-native';

export type CoveredScreens = {
  /** The style of a screen that is covered by another one. */
  style?: ViewStyle;
  /** Whether the navigation library removes covered screens from the view. */
  areDetached: boolean;
};
