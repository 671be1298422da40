import { Text, View } from 'react-native';

import { makeAnimatable } from '@/platform/motion/makeAnimatable';
import type { Keyframes } from '@/platform/motion/types';
import { Picture } from '@/platform/picture';

export const AnimatableView = makeAnimatable(View);
export const AnimatableText = makeAnimatable(Text);
export const AnimatableImage = makeAnimatable(Picture);

/** The named animations of the app. */
export const ANIMATIONS = {
  fadeIn: { 0: { opacity: 0 }, 1: { opacity: 1 } },
  /** A brief swell. */
  pulse: { 0: { scale: 1 }, 0.5: { scale: 1.05 }, 1: { scale: 1 } },
  rotate: { 0: { rotate: 0 }, 1: { rotate: 360 } },
} as const satisfies Record<string, Keyframes>;

export type AnimationName = keyof typeof ANIMATIONS;
