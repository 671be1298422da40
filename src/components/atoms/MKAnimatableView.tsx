import { AnimatableView, ANIMATIONS } from '@/animations/animatables';
import type { AnimationName } from '@/animations/animatables';
import type { MotionProps } from '@/platform/motion/types';
import { getViewStyleFromProps } from '@/styles/viewStyle';

import type { MKViewProps } from './MKView';

export interface MKAnimatableViewProps extends MKViewProps, Omit<MotionProps, 'animation'> {
  /** The entry animation. "" shows the view at once. */
  animation?: AnimationName | '';
}

/** An `MKView` with an entry animation. Style changes listed in `transition` are animated too. */
export function MKAnimatableView({ animation = 'fadeIn', backgroundColor, ...rest }: MKAnimatableViewProps) {
  return (
    <AnimatableView
      {...rest}
      animation={animation ? ANIMATIONS[animation] : undefined}
      style={getViewStyleFromProps({ ...rest, backgroundColor })}
    />
  );
}
