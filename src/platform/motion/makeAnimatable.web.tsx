import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import type { ViewStyle } from 'react-native';
import { memoize } from '@/utils/memoize';
import type { Keyframe, Keyframes, MotionProps, TransitionKey } from './types';

// The browser animates by itself, so that motion stays smooth while scripts run.

/** Who asks for less motion sees where it leads to. What turns for ever tells that something is under way. */
const rules = document.createElement('style');
rules.textContent = `@media (prefers-reduced-motion: reduce) {
  * { transition-duration: 0s !important; transition-delay: 0s !important; }
  :not([style*="infinite"], [role="progressbar"] *) { animation-duration: 0s !important; animation-delay: 0s !important; }
}`;
document.head.append(rules);

const CSS_PROPERTIES: Record<TransitionKey, string> = {
  opacity: 'opacity',
  scale: 'transform',
  translateX: 'transform',
  translateY: 'transform',
  top: 'top',
  fontSize: 'font-size',
};

const UNITS = { scale: '', translateX: 'px', translateY: 'px', rotate: 'deg' } as const;

function toCss({ opacity, ...transforms }: Keyframe) {
  const transform = Object.entries(transforms)
    .map(([name, value]) => `${name}(${value}${UNITS[name as keyof typeof UNITS]})`)
    .join(' ');
  return `${opacity === undefined ? '' : `opacity: ${opacity};`} ${transform && `transform: ${transform};`}`;
}

let animationCount = 0;

/**
 * Keyframes get a style sheet of their own. In the one with all styles they would have the browser work out the style
 * of every element anew, while a tap waits for its answer.
 */
const createAnimationStyle = memoize((keyframes: Keyframes) => {
  const animationName = `motion-${(animationCount += 1)}`;
  const steps = Object.entries(keyframes).map(
    ([moment, look]) => `${Number(moment) * 100}% { ${toCss(look)} }`,
  );
  const sheet = document.createElement('style');
  sheet.textContent = `@keyframes ${animationName} { ${steps.join(' ')} }`;
  document.head.append(sheet);
  return { animationName, animationFillMode: 'backwards' };
});

const createTransitionStyle = memoize((transition: readonly TransitionKey[]) => {
  const style = { transitionProperty: transition.map(key => CSS_PROPERTIES[key]).join(',') };
  return StyleSheet.create({ style: style as ViewStyle }).style;
});

export function makeAnimatable<Props extends { style?: unknown }>(Component: ComponentType<Props>) {
  function Animatable({
    animation,
    transition,
    useNativeDriver: _,
    duration = 300,
    delay = 0,
    easing = 'ease',
    iterationCount = 1,
    ...rest
  }: Props & MotionProps) {
    const style = [
      rest.style,
      animation && [
        createAnimationStyle(animation),
        {
          animationDelay: `${delay}ms`,
          animationDuration: `${duration}ms`,
          animationIterationCount: iterationCount,
          animationTimingFunction: easing,
        },
      ],
      transition && [
        createTransitionStyle(transition),
        {
          transitionDelay: `${delay}ms`,
          transitionDuration: `${duration}ms`,
          transitionTimingFunction: easing,
        },
      ],
    ];
    return <Component {...(rest as unknown as Props)} style={style} />;
  }
  Animatable.displayName = `Animatable(${Component.displayName ?? Component.name})`;
  return Animatable;
}
