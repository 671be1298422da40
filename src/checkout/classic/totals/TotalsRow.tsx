/*
 * Draws one line of the totals, with a label on the left and an amount or other content on the
 * right.
 */
import type { ReactNode } from 'react';

import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';

type Props = {
  label?: string;
  amount?: string;
  amountColor?: MKTextProps['color'];
  /** Of both texts. */
  look?: MKTextProps;
  /** Shown on the right in place of an amount. */
  children?: ReactNode;
};

const LOOK: MKTextProps = { color: 'gray101s', mBpx: 6, size: 3 };

/**
 * An amountColor wins over the look, for the amount alone. Children that are false or null fall
 * back to the amount. Without a label the content moves to the right edge.
 */
export const TotalsRow = ({ label = '', amount, amountColor, look, children }: Props) => (
  <MKView flexDirection="row" justifyContent={label ? 'space-between' : 'flex-end'}>
    <MKText {...LOOK} flexShrink={1} {...look} text={label} />
    {children || <MKText {...LOOK} {...look} {...(amountColor && { color: amountColor })} text={amount} />}
  </MKView>
);
