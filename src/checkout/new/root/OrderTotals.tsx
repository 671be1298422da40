import { memo } from 'react';
import type { ReactNode } from 'react';
import { useShallow } from 'zustand/react/shallow';

import { getOrderDataFromDataSource } from '@/checkout/summary/orderData';
import { LoadingSpinner } from '@/components/atoms/LoadingSpinner';
import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { SharedStyles } from '@/styles/layout';

import { useCheckoutStore } from '../store/useCheckoutStore';
import { texts } from '../texts';

export const TEST_IDS = { promoCodeRemove: 'promoCodeRemove' } as const;

type LineProps = { label: ReactNode; amount?: string; look?: MKTextProps; amountLook?: MKTextProps };

const Line = ({ label, amount, look, amountLook = look }: LineProps) => (
  <MKView alignItems="center" style={SharedStyles.rowSpaceBetween}>
    <MKText flexShrink={1} mVpx={1} size={3} {...look} text={label} />
    <MKText mVpx={1} size={3} {...amountLook} text={amount} />
  </MKView>
);

/** The promo code behind the discount, with a button that removes it. The platform doesn't always name the code. */
function PromoCode({ code }: { code?: string }) {
  const isProcessing = useCheckoutStore(({ isPromoCodeProcessing }) => isPromoCodeProcessing);
  const remove = useCheckoutStore(({ removePromoCode }) => removePromoCode);
  return (
    <>
      {code ? `${texts.promoCode} ${code} ` : `${texts.discount} `}
      {isProcessing ? (
        <LoadingSpinner size="small" />
      ) : (
        <MKText
          onPress={() => void remove()}
          semiBold
          size={3}
          testID={TEST_IDS.promoCodeRemove}
          text={`(${texts.remove})`}
          underline
        />
      )}
    </>
  );
}

/**
 * The height of all lines of an order without a discount. Reserving it keeps the elements around the totals in place.
 */
const FULL_HEIGHT = 108;

type Props = {
  hidePromoCode?: boolean;
  /** Everything but the last line, or that alone, so that the rest can scroll in a low window. */
  part?: 'lines' | 'total';
};

/** The order's totals. The last line is the amount that will be charged. */
export const OrderTotals = memo(function OrderTotals({ hidePromoCode = false, part }: Props) {
  const { checkoutData, isLoading, serviceName } = useCheckoutStore(
    useShallow(({ shippingAddress, shippingOption, ...state }) => ({
      checkoutData: state.checkoutData,
      isLoading: state.isLoading,
      serviceName: shippingAddress && shippingOption?.shippingService.name,
    })),
  );
  const order = checkoutData && getOrderDataFromDataSource(false, checkoutData);
  // Taxes are known once the platform has the address. The line is kept while that is loading.
  const hasTaxes = order?.taxes || isLoading;
  return (
    <MKView
      justifyContent="flex-end"
      style={[!part && { minHeight: FULL_HEIGHT }, isLoading && { opacity: 0.5 }]}>
      {part !== 'total' && (
        <>
          <MKText accessibilityRole="header" mBpx={4} semiBold size={3} text={texts.orderSummary} />
          <Line amount={order?.subtotal} label={`${texts.subtotal}:`} />
          <Line
            amount={order?.shippingFee}
            label={`${serviceName ? texts.shippingMethod(serviceName) : texts.estimatedShipping}:`}
          />
          {hasTaxes && <Line amount={order?.taxes} label={`${texts.taxes}:`} />}
          {!!order?.totalDiscount && (
            <Line
              amount={`-${order.formattedTotalDiscount}`}
              amountLook={{ color: 'red' }}
              label={
                hidePromoCode ? texts.discount : <PromoCode code={checkoutData?.checkoutOrder.promocode} />
              }
            />
          )}
        </>
      )}
      {part !== 'lines' && (
        <Line
          amount={order?.grandTotal}
          label={`${texts.total}:`}
          look={{ semiBold: true, textTransform: 'uppercase' }}
        />
      )}
    </MKView>
  );
});
