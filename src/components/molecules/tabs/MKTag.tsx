import { StyleSheet } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import { OpTouch } from '@/components/atoms/OpTouch';
import type { OpTouchProps } from '@/components/atoms/OpTouch';
import { createHitSlop } from '@/styles/records';

export interface MKTagProps extends Omit<OpTouchProps, 'onPress' | 'children'> {
  text: string;
  isActive?: boolean;
  /** Takes the text. A tag without it can't be pressed. */
  onPress?: (text: string) => void;
}

/** A rounded text that can be active. */
export const MKTag = ({ text, isActive = false, onPress, disabled, style, ...rest }: MKTagProps) => (
  <OpTouch
    aria-selected={isActive}
    hitSlop={HIT_SLOP}
    {...rest}
    backgroundColor={isActive ? 'white238s' : undefined}
    disabled={disabled || !onPress}
    onPress={onPress && (() => onPress(text))}
    overrideOpacity
    style={[styles.tag, style]}>
    <MKText color="gray101s" size={3} text={text} textAlign="center" />
  </OpTouch>
);

/** Makes a finger's height of the low tag. */
const HIT_SLOP = createHitSlop(11, 0, 11, 0);

const styles = StyleSheet.create({ tag: { borderRadius: 10, paddingHorizontal: 12, paddingVertical: 2 } });
