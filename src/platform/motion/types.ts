/** The style at one moment of an animation. */
export interface Keyframe {
  opacity?: number;
  scale?: number;
  translateX?: number;
  translateY?: number;
  /** Degrees. */
  rotate?: number;
}

/** Styles by their moment, from 0 (start) to 1 (end), in ascending order. */
export type Keyframes = Readonly<Record<number, Keyframe>>;

export type EasingName = 'linear' | 'ease' | 'ease-in' | 'ease-out' | 'ease-in-out';

/** Style entries whose changes can be animated. They must be numbers. */
export type TransitionKey = 'opacity' | 'scale' | 'translateX' | 'translateY' | 'top' | 'fontSize';

export interface MotionProps {
  /** Runs when the element is mounted, and when the animation changes. */
  animation?: Keyframes;
  /** Keys of `style` whose changes are animated. The list can't change while the element is mounted. */
  transition?: readonly TransitionKey[];
  /** Milliseconds, of the animation and of each transition. */
  duration?: number;
  delay?: number;
  easing?: EasingName;
  iterationCount?: number | 'infinite';
  /** False runs the animation on the JavaScript thread. Ignored in browsers. */
  useNativeDriver?: boolean;
}
