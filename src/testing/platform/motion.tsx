import type { ComponentType } from 'react';
import type { MotionProps } from '@/platform/motion/types';

/** In tests everything is where it is going at once. */
export const makeAnimatable =
  <Props extends object>(Component: ComponentType<Props>) =>
  ({
    animation: _animation,
    transition: _transition,
    duration: _duration,
    delay: _delay,
    easing: _easing,
    iterationCount: _iterationCount,
    useNativeDriver: _useNativeDriver,
    ...rest
  }: Props & MotionProps) => <Component {...(rest as unknown as Props)} />;
