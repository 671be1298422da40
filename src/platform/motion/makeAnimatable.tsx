/*
 * Wraps a component so that it can play keyframes and glide between style values with React
 * Native's `Animated`. Each render turns the motion props into one timing, which both hooks share.
 * One hook drives all keyframe properties from a single progress value, and the other keeps a
 * value for each transition key. Their styles are laid over the component's own, keyframes last.
 * The reduced-motion flag is shared by the whole module and read during render, so a change of the
 * setting shows from a component's next render.
 */
import { useEffect, useRef, useState } from 'react';
import type { ComponentType } from 'react';
import { AccessibilityInfo, Animated, Easing, StyleSheet } from 'react-native';
import type { EasingName, Keyframe, Keyframes, MotionProps, TransitionKey } from './types';

/** With the system's "reduce motion" setting, animations jump to their end. */
let isMotionReduced = false;
const setIsMotionReduced = (isReduced: boolean) => {
  isMotionReduced = isReduced;
};
// The answer comes later, so whatever renders before it counts as not reduced.
void AccessibilityInfo.isReduceMotionEnabled().then(setIsMotionReduced);
AccessibilityInfo.addEventListener('reduceMotionChanged', setIsMotionReduced);

type Style = Record<string, unknown>;

interface Timing {
  duration: number;
  delay: number;
  easing: (moment: number) => number;
  useNativeDriver: boolean;
}

/** The same curves as in CSS. */
const EASINGS: Record<EasingName, Timing['easing']> = {
  linear: Easing.linear,
  ease: Easing.bezier(0.25, 0.1, 0.25, 1),
  'ease-in': Easing.bezier(0.42, 0, 1, 1),
  'ease-out': Easing.bezier(0, 0, 0.58, 1),
  'ease-in-out': Easing.bezier(0.42, 0, 0.58, 1),
};

/**
 * Stands in for a property that a style or a keyframe leaves out. With { 0: { opacity: 0 }, 1: {
 * opacity: 1, translateY: 5 } }, translateY runs from 0 to 5.
 */
const AT_REST: Record<TransitionKey | keyof Keyframe, number> = {
  opacity: 1,
  scale: 1,
  translateX: 0,
  translateY: 0,
  rotate: 0,
  top: 0,
  fontSize: 14,
};

const isTransform = (key: string) => key === 'scale' || key === 'rotate' || key.startsWith('translate');

/** Properties that change the layout can't use the native driver. */
const isNative = (key: TransitionKey) => key === 'opacity' || isTransform(key);

/** Builds a style, with all transforms gathered in `transform`. */
function toStyle(entries: readonly (readonly [string, unknown])[]): Style {
  // Keeps the order of the entries, which matters because transforms are applied one after
  // another. Opacity 1, translateY 5 and scale 2 become { opacity: 1, transform: [{ translateY: 5
  // }, { scale: 2 }] }.
  const transform = entries.filter(([name]) => isTransform(name)).map(([name, value]) => ({ [name]: value }));
  const plain = Object.fromEntries(entries.filter(([name]) => !isTransform(name)));
  // An empty `transform` would replace the one in the component's own style, so it is left out.
  return transform.length > 0 ? { ...plain, transform } : plain;
}

/** Plays the keyframes. Returns the animated style. */
function useKeyframes(keyframes: Keyframes | undefined, iterations: number, timing: Timing) {
  const [progress] = useState(() => new Animated.Value(0));
  const { duration, delay, easing, useNativeDriver } = timing;

  useEffect(() => {
    if (!keyframes) return undefined;
    // The value outlives a change of keyframes, so each new run has to go back to the start.
    progress.setValue(0);
    // An endless run comes with -1 iterations and isn't registered as an interaction, since work
    // that waits for interactions to end would never get its turn.
    const once = Animated.timing(progress, {
      toValue: 1,
      duration,
      delay,
      easing,
      useNativeDriver,
      isInteraction: iterations > 0,
    });
    const run = iterations === 1 ? once : Animated.loop(once, { iterations });
    run.start();
    return () => run.stop();
  }, [keyframes, iterations, duration, delay, easing, useNativeDriver, progress]);

  if (!keyframes) return undefined;
  const inputRange = Object.keys(keyframes).map(Number);
  const looks: Keyframe[] = Object.values(keyframes);
  const follow = (name: keyof Keyframe) => {
    const values = looks.map(look => look[name] ?? AT_REST[name]);
    // A rotation needs its unit, so 90 becomes "90deg". The other properties stay numbers.
    const outputRange = name === 'rotate' ? values.map(value => `${value}deg`) : values;
    return progress.interpolate<string | number>({ inputRange, outputRange });
  };
  const names = new Set(looks.flatMap(look => Object.keys(look) as (keyof Keyframe)[]));
  return toStyle([...names].map(name => [name, follow(name)]));
}

/** Returns a style that animates the given keys to their current values in `style`. */
function useTransitions(style: Style, keys: readonly TransitionKey[], timing: Timing) {
  // Merges the list of transforms into one record, so that each can be looked up by name. If a
  // name occurs twice, the later entry wins.
  const transforms: Style = Object.assign({}, ...((style.transform as Style[] | undefined) ?? []));
  const targets = keys.map(key => Number((isTransform(key) ? transforms : style)[key] ?? AT_REST[key]));
  // Values start at the first targets, so nothing glides on mounting. They are matched to the keys
  // by index, which is why the list of keys must stay the same.
  const [values] = useState(() => targets.map(target => new Animated.Value(target)));
  const lastTargets = useRef(targets);

  // Runs after every render and starts only what has changed. If opacity stays 1 while translateY
  // goes from 50 to 0, only translateY moves.
  useEffect(() => {
    targets.forEach((toValue, index) => {
      // A new animation of a value takes over from the running one.
      if (toValue !== lastTargets.current[index]) {
        Animated.timing(values[index] as Animated.Value, { ...timing, toValue }).start();
      }
    });
    lastTargets.current = targets;
  });

  const gliding = Object.fromEntries(keys.map((key, index) => [key, values[index]]));
  // Transforms that aren't animated are included too, because this `transform` replaces the whole
  // one in the component's style.
  return keys.length > 0 ? toStyle(Object.entries({ ...transforms, ...gliding })) : undefined;
}

export function makeAnimatable<Props extends { style?: unknown }>(Component: ComponentType<Props>) {
  const AnimatedComponent = Animated.createAnimatedComponent(Component) as unknown as ComponentType<Props>;

  function Animatable({
    animation,
    transition = [],
    useNativeDriver = true,
    duration = 300,
    delay = 0,
    easing = 'ease',
    iterationCount = 1,
    ...rest
  }: Props & MotionProps) {
    // Endless animations are spinners, which keep running.
    const isStill = isMotionReduced && iterationCount !== 'infinite';
    // One key that affects the layout, such as `top`, takes the native driver from all animations
    // of this component, its keyframes included.
    const timing = {
      duration: isStill ? 0 : duration,
      delay: isStill ? 0 : delay,
      easing: EASINGS[easing],
      useNativeDriver: useNativeDriver && transition.every(isNative),
    };
    const entrance = useKeyframes(animation, iterationCount === 'infinite' ? -1 : iterationCount, timing);
    const transitions = useTransitions(StyleSheet.flatten(rest.style as Style) ?? {}, transition, timing);
    // Later styles win, so keyframes override transitions. The last keyframe stays in force for as
    // long as `animation` is given.
    return <AnimatedComponent {...(rest as unknown as Props)} style={[rest.style, transitions, entrance]} />;
  }
  Animatable.displayName = `Animatable(${Component.displayName ?? Component.name})`;
  return Animatable;
}
