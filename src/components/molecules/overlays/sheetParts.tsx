import { StyleSheet } from 'react-native';

import { accessibilityLabelTexts } from '@/components/atoms/accessibilityLabelTexts';
import { OpTouch } from '@/components/atoms/OpTouch';
import type { OpTouchProps } from '@/components/atoms/OpTouch';
import { Colors } from '@/styles/colors';

/** The area above a sheet. A tap on it closes the sheet. */
export const CloseArea = ({ onPress }: Pick<OpTouchProps, 'onPress'>) => (
  <OpTouch accessibilityLabel={accessibilityLabelTexts.closeX} activeOpacity={1} flex={1} onPress={onPress} />
);

export const CORNER = 7;

export const { sheet: sheetStyle } = StyleSheet.create({
  sheet: {
    backgroundColor: Colors.white,
    borderTopLeftRadius: CORNER,
    borderTopRightRadius: CORNER,
    maxHeight: '85%',
    overflow: 'hidden',
  },
});
