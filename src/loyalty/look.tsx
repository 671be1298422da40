import { StyleSheet, View } from 'react-native';

import { MKButton } from '@/components/atoms/MKButton';
import type { MKButtonProps } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import type { MKViewProps } from '@/components/atoms/MKView';
import { Colors } from '@/styles/colors';
import { WIDTH } from '@/styles/dimensions';
import { LOYALTY_FONT_FAMILY } from '@/styles/fonts';

/** Elements in the style of the loyalty programme, which only its pages use. */

export const SerifText = (props: MKTextProps) => <MKText fontFamily={LOYALTY_FONT_FAMILY} {...props} />;

export const GoldButton = ({ style, mkTextProps, ...rest }: MKButtonProps) => (
  <MKButton
    backgroundColor="loyaltyPrimary"
    mkTextProps={{ letterSpacing: 0.5, pHpx: 24, ...mkTextProps }}
    style={[styles.button, style]}
    {...rest}
  />
);

/** Two frames that overlap, so that the corners are notched. */
export const GoldFrame = ({ style, children }: MKViewProps) => (
  <View style={style}>
    <View style={[styles.frame, styles.high]} />
    <View style={[styles.frame, styles.wide]} />
    {children}
  </View>
);

const INSET = 12;

const styles = StyleSheet.create({
  button: { borderRadius: 2 },
  frame: { borderColor: Colors.loyaltyPrimary, borderWidth: 1, pointerEvents: 'none', position: 'absolute' },
  high: { bottom: 0, left: INSET, right: INSET, top: 0 },
  wide: { bottom: INSET, left: 0, right: 0, top: INSET },
});

const SPACE = 16;

/** Cards in two columns; those of a row have the same height. */
export const CardStyles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE },
  card: { backgroundColor: Colors.white, borderRadius: 4, width: Math.floor((WIDTH - 3 * SPACE) / 2) },
  /** Around the cards. */
  area: { backgroundColor: Colors.gray239s, paddingHorizontal: SPACE, paddingVertical: 24 },
});
