import type { ViewStyle } from 'react-native';

import type { CoveredScreens } from './types';

/**
 * What another screen covers is neither laid out nor painted, and comes back as it was. Were it taken out of the
 * page, its lists would measure themselves anew each time.
 */
export const coveredScreens: CoveredScreens = {
  style: { contentVisibility: 'hidden' } as ViewStyle,
  areDetached: false,
};
