import { StyleSheet } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { formatPriceWithCurrencyCode } from '@/localization/format/prices';
import { cartTexts } from '@/localization/texts/cartTexts';
import { reviewOrderTexts } from '@/localization/texts/reviewOrderTexts';
import { useCMSSiteFeatures } from '@/ovcConfig/siteFeatures';
import { Colors } from '@/styles/colors';
import { SharedStyles } from '@/styles/layout';

import type { BagSummary } from '../requests';

type RowProps = { label: string; amount: number; labelProps?: MKTextProps; amountProps?: MKTextProps };

const Row = ({ label, amount, labelProps, amountProps = labelProps }: RowProps) => (
  <MKView style={SharedStyles.rowSpaceBetween}>
    <MKText {...labelProps} flexShrink={1} text={label} />
    <MKText {...amountProps} text={formatPriceWithCurrencyCode(amount)} />
  </MKView>
);

const GRAY: MKTextProps = { color: 'gray101s', size: 3, mBpx: 6 };
const RED: MKTextProps = { ...GRAY, color: 'red' };
const TOTAL: MKTextProps = { semiBold: true, textTransform: 'uppercase' };

/** What the bag costs, as far as it is known before checkout. */
export function BagTotals({ summary }: { summary: BagSummary }) {
  const { hasSilentSale } = useCMSSiteFeatures();
  const { subTotalAmount, totalShippingFee, totalDiscount, grandTotal } = summary;
  return (
    <MKView style={[SharedStyles.defaultPadding, SharedStyles.hairlineBorderTop, styles.totals]}>
      <MKText
        accessibilityRole="header"
        mBpx={16}
        semiBold
        text={reviewOrderTexts.orderSummary}
        textTransform="uppercase"
      />
      <Row amount={subTotalAmount} label={`${reviewOrderTexts.subtotal}:`} labelProps={GRAY} />
      <Row amount={totalShippingFee} label={`${reviewOrderTexts.estimatedShipping}:`} labelProps={GRAY} />
      {totalDiscount !== 0 && !hasSilentSale && (
        <Row
          amount={totalDiscount}
          amountProps={RED}
          label={`${cartTexts.discount.trim()}:`}
          labelProps={GRAY}
        />
      )}
      <Row amount={grandTotal} label={reviewOrderTexts.total} labelProps={TOTAL} />
    </MKView>
  );
}

const styles = StyleSheet.create({ totals: { backgroundColor: Colors.white250s } });
