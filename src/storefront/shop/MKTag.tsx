import { StyleSheet } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import type { OpTouchProps } from '@/components/atoms/OpTouch';

interface Props extends Omit<OpTouchProps, 'onPress'> {
  text: string;
  isActive?: boolean;
  onPress?: (text: string) => void;
}

export const MKTag = ({ text, isActive, onPress, disabled, style, ...rest }: Props) => (
  <OpTouch
    {...rest}
    backgroundColor={isActive ? 'white238s' : undefined}
    disabled={disabled || !onPress}
    onPress={() => onPress?.(text)}
    overrideOpacity
    style={[styles.tag, style]}>
    <MKText color="gray101s" size={3} text={text} textAlign="center" />
  </OpTouch>
);

const styles = StyleSheet.create({ tag: { borderRadius: 10, paddingHorizontal: 12, paddingVertical: 2 } });
