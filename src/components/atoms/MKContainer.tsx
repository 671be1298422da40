import { SharedStyles } from '@/styles/layout';
import { MKAnimatableView } from './MKAnimatableView';
import type { MKAnimatableViewProps } from './MKAnimatableView';
import { MKView } from './MKView';
import type { MKViewProps } from './MKView';

export interface MKContainerProps extends MKViewProps {
  /** Fades the body in. */
  shouldAnimate?: boolean;
  animatableViewProps?: MKAnimatableViewProps;
}

/** The full-size body of a screen. */
export function MKContainer({
  backgroundColor = 'white',
  useDefaultPadX,
  shouldAnimate,
  animatableViewProps,
  style,
  ...rest
}: MKContainerProps) {
  const bodyStyle = [useDefaultPadX && SharedStyles.defaultPadX, SharedStyles.fullContainer, style];
  return shouldAnimate ? (
    <MKAnimatableView
      {...animatableViewProps}
      {...rest}
      backgroundColor={backgroundColor}
      style={bodyStyle}
      useNativeDriver
    />
  ) : (
    <MKView {...rest} backgroundColor={backgroundColor} style={bodyStyle} />
  );
}
