import type { ShippingOption } from '@/checkout/services/order';
import { MKText } from '@/components/atoms/MKText';

import { CheckoutRootRow } from '../rows/CheckoutRow';
import { useDeliveryMethodRowState, useShippingAddressRowState } from '../store/rules';
import { texts } from '../texts';
import { getAddressText, getDeliveryEstimateLabel } from './deliveryTexts';

type Props = { onPress: () => void };

const ToChoose = ({ text }: { text: string }) => <MKText color="gray101s" size={3} text={text} />;

/** The checkout's first step: where the order goes. */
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

function Delivery({ formattedPrice = '', shippingService }: ShippingOption) {
  const { name, minEstimatedDeliveryHour: min, maxEstimatedDeliveryHour: max } = shippingService;
  return (
    <>
      <MKText size={3} text={`${name} - ${formattedPrice}`} />
      {min !== undefined && max !== undefined && (
        <MKText color="gray101s" size={3} text={getDeliveryEstimateLabel(min, max)} />
      )}
    </>
  );
}

/** The checkout's second step: how the order gets there. */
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
