/*
 * Shows the summary of amounts for three kinds of data: a bag, an order being placed and a placed
 * order. The data source is first turned into one common set of amounts, from which the rows are
 * drawn. Its kind then decides two things: the wording of the shipping row, and whether the
 * discount comes with the controls of a promo code.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import {
  dataSourceIsBag,
  dataSourceIsCheckout,
  getOrderDataFromDataSource,
} from '@/checkout/services/orderData';
import type { TotalsDataSource } from '@/checkout/services/orderData';
import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { cartTexts } from '@/localization/texts/cartTexts';
import { reviewOrderTexts } from '@/localization/texts/reviewOrderTexts';
import { useCMSSiteFeatures } from '@/ovcConfig/siteFeatures';
import { Colors } from '@/styles/colors';
import { SharedStyles } from '@/styles/layout';

import { PromoCodeRows } from './PromoCodeRows';
import type { PromoCodeRowsProps } from './PromoCodeRows';
import { TotalsRow } from './TotalsRow';

/**
 * What isn't named below is handed on to PromoCodeRows. Its checkout is left out here because it
 * is taken from dataSource.
 */
type Props = Omit<PromoCodeRowsProps, 'checkout' | 'discount'> & {
  /** Without it nothing is shown. */
  dataSource?: TotalsDataSource;
  /** The name of the chosen delivery. */
  shippingMethod?: string;
  /** Sets the total apart from the rows of the promo code. */
  checkoutId?: number;
  /**
   * Comes last in the style list and so wins over the defaults. An object created anew at each
   * render defeats the memo.
   */
  style?: StyleProp<ViewStyle>;
  disableDefaultStyle?: boolean;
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
  checkoutId,
  style,
  disableDefaultStyle = false,
  ...promoCodeProps
}: Props) {
  // Stays above the early return, since a hook has to run at each render, with or without data.
  const { hasSilentSale } = useCMSSiteFeatures();
  if (!dataSource) return null;

  const order = getOrderDataFromDataSource(hasSilentSale, dataSource);
  const { estimatedShipping, shipping } = reviewOrderTexts;
  const shippingLabel = dataSourceIsBag(dataSource) ? estimatedShipping : shipping;
  // A missing or blank name becomes undefined or empty, and the label then has no brackets. "
  // Express " gives "(Express)".
  const method = shippingMethod?.trim();

  const renderDiscount = () => {
    const discount = order.formattedTotalDiscount;
    if (dataSourceIsCheckout(dataSource)) {
      return <PromoCodeRows {...promoCodeProps} checkout={dataSource} discount={discount} />;
    }
    // The comparison yields false, which React skips. A bare 0 from the number itself would be
    // rendered, and React Native doesn't take text outside a text component.
    return (
      order.totalDiscount !== 0 && (
        <TotalsRow amount={discount} amountColor="red" label={`${cartTexts.discount.trim()}:`} />
      )
    );
  };
  // An empty tax text leaves out its row, while a formatted zero still shows. The id of the
  // checkout serves just to add 9 above the total.
  return (
    <MKView
      style={[
        styles.totals,
        !disableDefaultStyle && [SharedStyles.defaultPadding, SharedStyles.hairlineBorderTop],
        style,
      ]}>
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
      {renderDiscount()}
      <MKView mTpx={checkoutId === undefined ? 0 : 9}>
        <TotalsRow amount={order.grandTotal} label={reviewOrderTexts.total} look={TOTAL} />
      </MKView>
    </MKView>
  );
});

const styles = StyleSheet.create({ totals: { backgroundColor: Colors.white250s } });
