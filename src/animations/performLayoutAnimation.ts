import { LayoutAnimation } from 'react-native';

import { DEV, ENABLE_LAYOUT_ANIM } from '@/platform/build';
import { IOS } from '@/platform/device';
import { createDebounce } from '@/utils/createDebounce';

export type LayoutAnimationOptions = {
  /** Animate even where layout animations are off. */
  force?: boolean;
  /** Do not animate this change. */
  ignore?: boolean;
  preset?: keyof typeof LayoutAnimation.Presets;
  /** Runs once when the animation has ended. */
  callback?: () => void;
};

const ANDROID_SPACING = 301;
const POLL_INTERVAL = 2500;
const SETTLING_TIME = 5000;

/** Android stumbles over layout animations while the app starts, and over one that begins during another. */
let isHeld = !IOS;
const mayFollow = createDebounce(ANDROID_SPACING);

/** Ends Android's hold some time after the shopper has passed onboarding. The root calls it once. */
export function holdLayoutAnimationsUntil(hasPassedOnboarding: () => boolean): void {
  if (!isHeld) return;
  const poll = setInterval(() => {
    if (!DEV && !hasPassedOnboarding()) return;
    clearInterval(poll);
    setTimeout(() => {
      isHeld = false;
    }, SETTLING_TIME);
  }, POLL_INTERVAL);
}

/** Lets the next change of the layout slide into place instead of jumping. */
export function performLayoutAnimation(options: LayoutAnimationOptions = {}): void {
  const { force = false, ignore = false, preset = 'easeInEaseOut', callback } = options;
  if (!IOS && !mayFollow()) return;
  if (isHeld || ignore || !(ENABLE_LAYOUT_ANIM || force)) return;
  LayoutAnimation.configureNext(LayoutAnimation.Presets[preset], callback);
}
