import { AnimatableView, ANIMATIONS } from '@/animations/animatables';
import type { AnimationName } from '@/animations/animatables';
import type { MotionProps } from '@/platform/motion/types';
import { getViewStyleFromProps } from '@/styles/viewStyle';

import type { MKViewProps } from './MKView';

export interface MKAnimatableViewProps extends MKViewProps, Omit<MotionProps, 'animation'> {
  /** How the view enters; an empty name lets it stand at once. */
  animation?: AnimationName | '';
}

/** An `MKView` that fades in, or glides through the changes of its style that `transition` names. */
export function MKAnimatableView({ animation = 'fadeIn', backgroundColor, ...rest }: MKAnimatableViewProps) {
  return (
    <AnimatableView
      {...rest}
      animation={animation ? ANIMATIONS[animation] : undefined}
      style={getViewStyleFromProps({ ...rest, backgroundColor })}
    />
  );
}
