import type { ImageProps, ImageStyle, StyleProp } from 'react-native';
import { AnimatableImage } from '@/animations/animatables';
import { Icons } from '@/assets/icons';
import type { IconName } from '@/assets/icons';
import { Images } from '@/assets/images';
import type { ImageName } from '@/assets/images';
import type { MotionProps } from '@/platform/motion/types';
import { Picture } from '@/platform/picture';
import { findColor } from '@/styles/colors';
import type { ColorName } from '@/styles/colors';
import { createStyle } from '@/styles/createStyle';
import { getSquareDims } from '@/styles/dimensions';
import { getMarginFromProps, MARGINS } from '@/styles/viewStyle';
import type { MarginProps } from '@/styles/viewStyle';
import { memoizeByProps } from '@/utils/memoize';
import { accessibilityLabelTexts } from './accessibilityLabelTexts';

interface PictureLook extends MarginProps {
  /** The side of a square, in design pixels. */
  size?: number;
  tintColor?: ColorName;
  alignSelf?: ImageStyle['alignSelf'];
}

export interface MKImageProps
  extends Omit<ImageProps, 'source' | 'style' | 'tintColor' | 'width' | 'height'>, PictureLook, MotionProps {
  /** An entry of `Icons` or `Images`. */
  image?: IconName | ImageName;
  /** Width, height or other entries in layout units; `size` wins over them. */
  dimensions?: ImageStyle;
  style?: StyleProp<ImageStyle>;
  /** Lets the animation properties apply. */
  useAnimatable?: boolean;
}

export const stringIsIcon = (name?: string): name is IconName =>
  name !== undefined && Object.hasOwn(Icons, name);

const getLookStyle = memoizeByProps(
  [...MARGINS, 'tintColor', 'alignSelf'],
  ({ tintColor, alignSelf, ...margins }: PictureLook) =>
    createStyle({
      ...getMarginFromProps(margins),
      tintColor: tintColor && findColor(tintColor),
      alignSelf,
    }) as ImageStyle,
);

export const getStyleFromProps = (props: MKImageProps): StyleProp<ImageStyle> => [
  getLookStyle(props),
  props.dimensions,
  props.size ? getSquareDims(props.size, true) : undefined,
  props.style,
];

type LabelledIcon = IconName & keyof typeof accessibilityLabelTexts;

const hasLabel = (name?: string): name is LabelledIcon =>
  stringIsIcon(name) && name in accessibilityLabelTexts;

/** A picture of the app, by name. */
export function MKImage({
  image,
  useAnimatable,
  testID = image,
  accessibilityLabel = hasLabel(image) ? accessibilityLabelTexts[image] : undefined,
  size,
  dimensions,
  tintColor,
  alignSelf,
  style,
  ...rest
}: MKImageProps) {
  const picture = {
    ...rest,
    source: stringIsIcon(image) ? Icons[image] : image && Images[image],
    style: getStyleFromProps({ ...rest, size, dimensions, tintColor, alignSelf, style }),
    accessibilityLabel,
    testID,
  };
  return useAnimatable ? <AnimatableImage {...picture} /> : <Picture {...picture} />;
}
