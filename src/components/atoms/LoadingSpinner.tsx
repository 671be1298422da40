import { memo } from 'react';
import type { ImageStyle } from 'react-native';

import { ANIMATIONS } from '@/animations/animatables';
import type { ColorName } from '@/styles/colors';
import { IconStyles } from '@/styles/pictures';

import { MKImage } from './MKImage';
import type { MKImageProps } from './MKImage';

export interface LoadingSpinnerProps extends Omit<MKImageProps, 'image' | 'size'> {
  size?: 'large' | 'small';
  /** Width and height in place of `size`. */
  dimensions?: ImageStyle;
  color?: ColorName;
}

const SIZES: Partial<Record<string, ImageStyle>> = {
  large: IconStyles.loadingSpinner,
  small: IconStyles.smallLoadingSpinner,
};

/** The sign that something is under way. */
export const LoadingSpinner = memo(function LoadingSpinner({
  size = 'large',
  dimensions = SIZES[size],
  style,
  color = 'black',
  tintColor = color,
  ...rest
}: LoadingSpinnerProps) {
  return (
    <MKImage
      {...rest}
      animation={ANIMATIONS.rotate}
      duration={1000}
      easing="linear"
      image="loadingSpinner"
      iterationCount="infinite"
      style={[dimensions, style]}
      tintColor={tintColor}
      useAnimatable
      useNativeDriver
    />
  );
});
