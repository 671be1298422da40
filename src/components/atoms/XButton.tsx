import { LARGE_HIT_SLOP } from '@/styles/buttons';
import type { ColorName } from '@/styles/colors';
import { MKImage } from './MKImage';
import { OpTouch } from './OpTouch';
import type { OpTouchProps } from './OpTouch';

interface XButtonProps extends Omit<OpTouchProps, 'children' | 'hitSlop'> {
  iconColor?: ColorName;
}

/** A close button. */
export const XButton = ({ iconColor, ...rest }: XButtonProps) => (
  <OpTouch {...rest} hitSlop={LARGE_HIT_SLOP}>
    <MKImage image="closeX" size={16} tintColor={iconColor || 'gray204s'} />
  </OpTouch>
);
