import { MKText } from '@/components/atoms/MKText';
import { cartTexts } from '@/localization/texts/cartTexts';
import { DEFAULT_PAD_VERTICAL } from '@/styles/layout';

import { useBagCount } from '../hooks';

export function CartScreenHeader() {
  const amount = useBagCount();
  return (
    <MKText
      accessibilityRole="header"
      bold
      mVpx={DEFAULT_PAD_VERTICAL}
      text={amount > 0 ? cartTexts.formatString(cartTexts.headerTitle, { amount }) : cartTexts.empty}
      textAlign="center"
    />
  );
}
