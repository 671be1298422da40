import { LayoutAnimation } from 'react-native';

import { ENABLE_LAYOUT_ANIM } from '@/platform/build';

export type LayoutAnimationOptions = {
  /** Animate even where layout animations are off. */
  force?: boolean;
  /** Do not animate this change. */
  ignore?: boolean;
  preset?: keyof typeof LayoutAnimation.Presets;
  /** Runs once when the animation has ended. */
  callback?: () => void;
};

/** Lets the next change of the layout slide into place instead of jumping. */
export function performLayoutAnimation(options: LayoutAnimationOptions = {}): void {
  const { force = false, ignore = false, preset = 'easeInEaseOut', callback } = options;
  if (ignore || !(ENABLE_LAYOUT_ANIM || force)) return;
  LayoutAnimation.configureNext(LayoutAnimation.Presets[preset], callback);
}
