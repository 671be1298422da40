import type { ReactNode } from 'react';

import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { cartTexts } from '@/localization/texts/cartTexts';

type TotalsRowProps = {
  label?: string;
  amount?: string;
  amountColor?: MKTextProps['color'];
  /** Of both texts. */
  look?: MKTextProps;
  /** Shown on the right in place of an amount. */
  children?: ReactNode;
};

const LOOK: MKTextProps = { color: 'gray101s', mBpx: 6, size: 3 };

export const TotalsRow = ({ label = '', amount, amountColor, look, children }: TotalsRowProps) => (
  <MKView flexDirection="row" justifyContent={label ? 'space-between' : 'flex-end'}>
    <MKText {...LOOK} flexShrink={1} {...look} text={label} />
    {children || <MKText {...LOOK} {...look} {...(amountColor && { color: amountColor })} text={amount} />}
  </MKView>
);

export const DiscountRow = (props: Pick<TotalsRowProps, 'amount' | 'children'>) => (
  <TotalsRow {...props} amountColor="red" label={`${cartTexts.discount.trim()}:`} />
);
