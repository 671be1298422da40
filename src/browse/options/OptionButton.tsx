import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';

import type { IconName } from '@/assets/icons';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import { LARGE_HIT_SLOP } from '@/styles/buttons';

type Props = {
  image: IconName;
  label: string;
  onPress: () => void;
  disabled?: boolean;
  imageDim?: ImageStyle;
  containerStyle?: StyleProp<ViewStyle>;
};

const IMAGE_DIMENSIONS = { height: 16, width: 16 };

/** A button of the options bar: a small picture before a label. */
export const OptionButton = ({
  image,
  label,
  onPress,
  disabled,
  imageDim = IMAGE_DIMENSIONS,
  containerStyle,
}: Props) => (
  <OpTouch
    disabled={disabled}
    hitSlop={LARGE_HIT_SLOP}
    onPress={onPress}
    style={[styles.button, containerStyle]}>
    <MKImage dimensions={imageDim} image={image} resizeMode="contain" />
    <MKText bold size={5} text={label} />
  </OpTouch>
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', flexDirection: 'row', gap: 6 },
});
