import { StyleSheet, View } from 'react-native';
import { AnimatableText } from '@/animations/animatables';
import { Colors } from '@/styles/colors';
import { DEFAULT_FONT_FAMILY } from '@/styles/fonts';
import { DEFAULT_PARAGRAPH_SIZES } from '@/styles/typeScales';
import type { MKInputProps } from './types';

interface FloatingLabelProps {
  text: string;
  /** Makes room for what stands in the field. */
  isRaised: boolean;
  labelProps: MKInputProps['labelProps'];
}

const TRANSITION = ['fontSize', 'top'] as const;

/** The field itself carries the text for screen readers. */
export const FloatingLabel = ({ text, isRaised, labelProps }: FloatingLabelProps) => (
  <View aria-hidden style={styles.place}>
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
  /** In line with the text, which stands inside the field's border. */
  place: { marginLeft: 10, paddingLeft: 1, pointerEvents: 'none', position: 'absolute' },
  label: { color: Colors.gray101s, fontFamily: DEFAULT_FONT_FAMILY },
  resting: { fontSize: DEFAULT_PARAGRAPH_SIZES.p2, top: 0 },
  raised: { fontSize: DEFAULT_PARAGRAPH_SIZES.p6, top: -12.5 },
});
