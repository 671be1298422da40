import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';

import { MKImage } from '@/components/atoms/MKImage';
import { OpTouch } from '@/components/atoms/OpTouch';
import type { OpTouchProps } from '@/components/atoms/OpTouch';
import { convertWidth } from '@/styles/dimensions';
import { DEFAULT_PAD_HORIZONTAL } from '@/styles/layout';

type MKTappableRowProps = OpTouchProps & { RightElement?: ReactElement };

const ARROW = <MKImage aria-hidden image="grayRightArrow" resizeMode="contain" size={12.5} />;

/** A row that leads somewhere. */
export const MKTappableRow = ({ children, RightElement = ARROW, style, ...rest }: MKTappableRowProps) => (
  <OpTouch {...rest} style={[styles.row, style]}>
    {children}
    {RightElement}
  </OpTouch>
);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: DEFAULT_PAD_HORIZONTAL,
    paddingVertical: convertWidth(13),
  },
});
