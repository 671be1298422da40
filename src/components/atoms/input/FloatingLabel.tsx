import { StyleSheet, View } from 'react-native';
import { AnimatableText } from '@/animations/animatables';
import { Colors } from '@/styles/colors';
import { DEFAULT_FONT_FAMILY } from '@/styles/fonts';
import { DEFAULT_PARAGRAPH_SIZES } from '@/styles/typeScales';
import type { MKInputProps } from './types';

interface FloatingLabelProps {
  text: string;
  /** Moves the label up, above the field's text. */
  isRaised: boolean;
  /** How much of the field's right end belongs to something else. */
  spaceRight?: number;
  labelProps: MKInputProps['labelProps'];
}

/** The text of a field begins inside its border and padding. */
const TEXT_INSET = 11;

const TRANSITION = ['fontSize', 'top'] as const;

/** The field itself carries the text for screen readers. */
export const FloatingLabel = ({
  text,
  isRaised,
  spaceRight = TEXT_INSET,
  labelProps,
}: FloatingLabelProps) => (
  <View aria-hidden style={[styles.place, { right: spaceRight }]}>
    <AnimatableText
      duration={150}
      numberOfLines={1}
      style={[styles.label, isRaised ? styles.raised : styles.resting]}
      transition={TRANSITION}
      {...labelProps}>
      {text}
    </AnimatableText>
  </View>
);

const styles = StyleSheet.create({
  place: { left: TEXT_INSET, pointerEvents: 'none', position: 'absolute' },
  label: { color: Colors.gray101s, fontFamily: DEFAULT_FONT_FAMILY },
  resting: { fontSize: DEFAULT_PARAGRAPH_SIZES.p2, top: 0 },
  raised: { fontSize: DEFAULT_PARAGRAPH_SIZES.p6, top: -12.5 },
});
