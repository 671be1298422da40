/** The look at one moment of an animation. */
export interface Keyframe {
  opacity?: number;
  scale?: number;
  translateX?: number;
  translateY?: number;
  /** Degrees. */
  rotate?: number;
}

/** Looks by their moment, from 0 (start) to 1 (end). The moments must rise. */
export type Keyframes = Readonly<Record<number, Keyframe>>;

export type EasingName = 'linear' | 'ease' | 'ease-in' | 'ease-out' | 'ease-in-out';

/** Style entries whose changes can be animated. They must be numbers. */
export type TransitionKey = 'opacity' | 'scale' | 'translateX' | 'translateY' | 'top' | 'fontSize';

export interface MotionProps {
  /** Runs when the element first shows, and again when another one is given. */
  animation?: Keyframes;
  /** The entries of `style` whose changes glide instead of jumping; fixed for the element's life. */
  transition?: readonly TransitionKey[];
  /** Milliseconds, of the animation and of each transition. */
  duration?: number;
  delay?: number;
  easing?: EasingName;
  iterationCount?: number | 'infinite';
  /** False keeps the animation on the app's own thread. A browser takes no notice. */
  useNativeDriver?: boolean;
}
