import type { ShippingOption } from '@/checkout/services/order';
import { MKText } from '@/components/atoms/MKText';

import { CheckoutRootRow } from '../rows/CheckoutRow';
import { useDeliveryMethodRowState, useShippingAddressRowState } from '../store/rules';
import { texts } from '../texts';
import { getAddressText, getDeliveryEstimateLabel } from './deliveryTexts';

type Props = { onPress: () => void };

const ToChoose = ({ text }: { text: string }) => <MKText color="gray101s" size={3} text={text} />;

/** The first step on the checkout's first page: the shipping address. */
export function ShippingAddressRow({ onPress }: Props) {
  const { disabled, shippingAddress } = useShippingAddressRowState();
  return (
    <CheckoutRootRow
      disabled={disabled}
      onPress={onPress}
      renderSubtitle={() =>
        shippingAddress ? (
          <MKText size={3} text={getAddressText(shippingAddress)} />
        ) : (
          <ToChoose text={texts.addShippingAddress} />
        )
      }
      showGreenCheck={!!shippingAddress}
      title={texts.shippingAddressRow}
    />
  );
}

/** Empty for services without an estimate. */
export const DeliveryEstimate = ({
  minEstimatedDeliveryHour: min,
  maxEstimatedDeliveryHour: max,
}: ShippingOption['shippingService']) =>
  min !== undefined &&
  max !== undefined && <MKText color="gray101s" size={3} text={getDeliveryEstimateLabel(min, max)} />;

const Delivery = ({ formattedPrice = '', shippingService }: ShippingOption) => (
  <>
    <MKText size={3} text={`${shippingService.name} - ${formattedPrice}`} />
    <DeliveryEstimate {...shippingService} />
  </>
);

/** The second step: the delivery option. */
export function DeliveryMethodRow({ onPress }: Props) {
  const { disabled, deliveryMethod, shippingAddress } = useDeliveryMethodRowState();
  return (
    <CheckoutRootRow
      disabled={disabled}
      onPress={onPress}
      renderSubtitle={() =>
        deliveryMethod && shippingAddress ? (
          <Delivery {...deliveryMethod} />
        ) : (
          <ToChoose text={texts.selectDeliveryMethod} />
        )
      }
      showGreenCheck={!!deliveryMethod}
      title={texts.deliveryMethodRow}
    />
  );
}
