import type { ViewProps } from 'react-native';

/** Properties that keep a hidden view from pointers, the keyboard and screen readers. */
export const outOfReach = (isHidden: boolean): ViewProps =>
  ({ 'aria-hidden': isHidden, inert: isHidden, pointerEvents: isHidden ? 'none' : 'auto' }) as ViewProps;
