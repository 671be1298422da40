import { accessibilityLabelTexts } from '@/components/atoms/accessibilityLabelTexts';
import { OpTouch } from '@/components/atoms/OpTouch';
import type { OpTouchProps } from '@/components/atoms/OpTouch';

/** What is left of the screen above a sheet; a tap on it closes. */
export const CloseArea = ({ onPress }: Pick<OpTouchProps, 'onPress'>) => (
  <OpTouch accessibilityLabel={accessibilityLabelTexts.closeX} activeOpacity={1} flex={1} onPress={onPress} />
);
