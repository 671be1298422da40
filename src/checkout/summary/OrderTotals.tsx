import { memo } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { reviewOrderTexts } from '@/localization/texts/reviewOrderTexts';
import { useCMSSiteFeatures } from '@/ovcConfig/siteFeatures';
import { Colors } from '@/styles/colors';
import { SharedStyles } from '@/styles/layout';

import { dataSourceIsBag, getOrderDataFromDataSource } from './orderData';
import type { TotalsDataSource } from './orderData';
import { DiscountRow, TotalsRow } from './TotalsRow';

type Props = {
  dataSource: TotalsDataSource;
  /** The name of the chosen delivery. */
  shippingMethod?: string;
  style?: StyleProp<ViewStyle>;
  disableDefaultStyle?: boolean;
  /** Everything but the total, or the total alone, so that the rest can scroll in a low window. */
  part?: 'lines' | 'total';
  /** Rows of a promo code, in place of the discount. */
  children?: ReactNode;
};

const TOTAL: MKTextProps = {
  color: 'black19s',
  mBpx: 0,
  semiBold: true,
  size: 2,
  textTransform: 'uppercase',
};

/** The totals of a bag, of an order that is being placed, or of a placed order. */
export const OrderTotals = memo(function OrderTotals({
  dataSource,
  shippingMethod,
  style,
  disableDefaultStyle = false,
  part,
  children,
}: Props) {
  const { hasSilentSale } = useCMSSiteFeatures();
  const order = getOrderDataFromDataSource(hasSilentSale, dataSource);
  const { estimatedShipping, shipping } = reviewOrderTexts;
  const shippingLabel = dataSourceIsBag(dataSource) ? estimatedShipping : shipping;
  const method = shippingMethod?.trim();

  return (
    <MKView
      style={[
        styles.totals,
        !disableDefaultStyle && [SharedStyles.defaultPadding, SharedStyles.hairlineBorderTop],
        style,
      ]}>
      {part !== 'total' && (
        <>
          <MKText
            accessibilityRole="header"
            mBpx={16}
            semiBold
            text={reviewOrderTexts.orderSummary}
            textTransform="uppercase"
          />
          <TotalsRow amount={order.subtotal} label={`${reviewOrderTexts.subtotal}:`} />
          <TotalsRow amount={order.shippingFee} label={`${shippingLabel}${method ? ` (${method})` : ''}:`} />
          {order.taxes !== '' && <TotalsRow amount={order.taxes} label={`${reviewOrderTexts.tax}:`} />}
          {children}
          {!children && order.totalDiscount !== 0 && <DiscountRow amount={order.formattedTotalDiscount} />}
        </>
      )}
      {part !== 'lines' && (
        <MKView mTpx={children && !part ? 9 : 0}>
          <TotalsRow amount={order.grandTotal} label={reviewOrderTexts.total} look={TOTAL} />
        </MKView>
      )}
    </MKView>
  );
});

const styles = StyleSheet.create({ totals: { backgroundColor: Colors.white250s } });
