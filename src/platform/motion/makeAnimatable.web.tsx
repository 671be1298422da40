import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import type { ViewStyle } from 'react-native';
import { memoize } from '@/utils/memoize';
import type { Keyframe, Keyframes, MotionProps, TransitionKey } from './types';

// Uses CSS animations, which stay smooth while scripts run.

/** With the system's "reduce motion" setting, animations jump to their end, except spinners. */
const rules = document.createElement('style');
// `!important` is needed to beat the timings set on the elements themselves. Endless animations
// are recognised by the word "infinite" in an element's `style` attribute, so the iteration count
// has to appear there.
rules.textContent = `@media (prefers-reduced-motion: reduce) {
  * { transition-duration: 0s !important; transition-delay: 0s !important; }
  :not([style*="infinite"], [role="progressbar"] *) { animation-duration: 0s !important; animation-delay: 0s !important; }
}`;
document.head.append(rules);

/**
 * CSS has a single property for all transforms, so a transition of `scale` also animates any other
 * change of `transform`.
 */
const CSS_PROPERTIES: Record<TransitionKey, string> = {
  opacity: 'opacity',
  scale: 'transform',
  translateX: 'transform',
  translateY: 'transform',
  top: 'top',
  fontSize: 'font-size',
};

const UNITS = { scale: '', translateX: 'px', translateY: 'px', rotate: 'deg' } as const;

/**
 * { opacity: 0, translateY: 50 } becomes "opacity: 0; transform: translateY(50px);". Opacity is
 * compared with undefined because 0 is a valid value.
 */
function toCss({ opacity, ...transforms }: Keyframe) {
  const transform = Object.entries(transforms)
    .map(([name, value]) => `${name}(${value}${UNITS[name as keyof typeof UNITS]})`)
    .join(' ');
  return `${opacity === undefined ? '' : `opacity: ${opacity};`} ${transform && `transform: ${transform};`}`;
}

/**
 * Gives each rule its own name, since names of keyframes are shared by the whole document.
 */
let animationCount = 0;

/**
 * Creates a separate style sheet for the keyframes. Adding them to the app's main sheet would make the browser
 * recalculate the styles of all elements, which delays the response to a tap.
 */
const createAnimationStyle = memoize((keyframes: Keyframes) => {
  const animationName = `motion-${(animationCount += 1)}`;
  // Moments become percentages: 0.5 turns into "50%".
  const steps = Object.entries(keyframes).map(
    ([moment, look]) => `${Number(moment) * 100}% { ${toCss(look)} }`,
  );
  const sheet = document.createElement('style');
  sheet.textContent = `@keyframes ${animationName} { ${steps.join(' ')} }`;
  document.head.append(sheet);
  // "backwards" shows the first keyframe during the delay already. After the end, the element's
  // own style applies again.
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
    // The component's own style comes first, so the motion settings win over it.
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
