import type { ViewStyle } from 'react-native';

import type { CoveredScreens } from './types';

/**
 * What another screen covers is not painted, and comes back as it was. Were it taken out of the page, its lists would
 * measure themselves anew each time. (`content-visibility` would also spare its layout, but Chromium then keeps every
 * node that such a screen has removed.)
 */
export const coveredScreens: CoveredScreens = {
  style: { visibility: 'hidden' } as ViewStyle,
  areDetached: false,
};

/** The screens of a navigator inside a covered screen call themselves visible, and would be painted all the same. */
const rules = document.createElement('style');
rules.textContent = '[aria-hidden="true"] [style*="visibility: visible"] { visibility: inherit !important; }';
document.head.append(rules);
