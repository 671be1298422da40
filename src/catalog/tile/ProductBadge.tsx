import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';

import type { TileSize } from '../model/images';

type Props = {
  /** Without one the badge only takes its place. */
  label?: string;
  size?: TileSize;
  style?: StyleProp<ViewStyle>;
};

const NO_BREAK_SPACE = '\u00A0';

export const ProductBadge = ({ label, size = 'BIG', style }: Props) => (
  <MKView
    backgroundColor={label ? 'white238s' : undefined}
    style={[size === 'BIG' ? styles.big : styles.normal, style]}>
    <MKText color="gray101s" numberOfLines={1} size={size === 'BIG' ? 3 : 4} text={label || NO_BREAK_SPACE} />
  </MKView>
);

const styles = StyleSheet.create({
  big: { flexShrink: 1, paddingHorizontal: 8, paddingVertical: 3 },
  normal: { flexShrink: 1, paddingHorizontal: 5, paddingVertical: 2 },
});
