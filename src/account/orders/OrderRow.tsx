import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { createName } from '@/localization/format/names';
import { myOrdersTexts } from '@/localization/texts/myOrdersTexts';
import { getWebViewByKeyword } from '@/localization/webPages';
import { useRootNavigation } from '@/navigation/screenNavigation';
import type { OrderDetails, OrderSummary } from '@/session/slices/orders';
import { ButtonStyles } from '@/styles/buttons';
import { DEFAULT_PAD_HORIZONTAL, SharedStyles } from '@/styles/layout';

import { useOrderDetails } from './hooks';

type Props = {
  orderSummary: OrderSummary;
  openWebViewModal: (page: { url: string; navTitle: string; orderNumber: string }) => void;
};

/** The platform says "OrderShipped", the shopper reads "SHIPPED". */
const describeStatus = (status: string) =>
  (status.toLowerCase().replace('order', '').trim() || status).toUpperCase();

/** An order in the history. The recipient and total are known only after its details were opened. */
export const OrderRow = memo(function OrderRow({ orderSummary, openWebViewModal }: Props) {
  const { id, status } = orderSummary;
  const { navigate } = useRootNavigation();
  const { orderData } = useOrderDetails(id);

  const track = () =>
    openWebViewModal({
      url: getWebViewByKeyword('track-order').url,
      navTitle: myOrdersTexts.trackYourOrder,
      orderNumber: String(id),
    });
  return (
    <MKView pVpx={16} useDefaultPadX>
      <MKView style={[SharedStyles.rowSpaceBetween, styles.heading]}>
        <MKText bold flexShrink={1} text={myOrdersTexts.orderNum + id} />
        <MKText color="red" text={describeStatus(status)} />
      </MKView>
      {orderData && <Delivery order={orderData} />}
      <MKView mTpx={14} style={styles.buttons}>
        <MKButton
          containerStyle={ButtonStyles.fullFlex}
          onPress={() => navigate('OrderDetailsScreen', { orderId: id })}
          text={myOrdersTexts.viewOrder}
        />
        <MKButton
          backgroundColor="white"
          containerStyle={[ButtonStyles.fullFlex, ButtonStyles.redBorder]}
          onPress={track}
          text={myOrdersTexts.trackOrder}
        />
      </MKView>
    </MKView>
  );
});

function Delivery({ order: { formattedGrandTotal, shippingAddress } }: { order: OrderDetails }) {
  const { firstName, lastName } = shippingAddress;
  if (!formattedGrandTotal || !firstName || !lastName) return null;
  return (
    <>
      <Fact name={myOrdersTexts.shipTo} value={createName({ firstName, lastName })} />
      <Fact name={myOrdersTexts.total} value={formattedGrandTotal} />
    </>
  );
}

const Fact = ({ name, value }: { name: string; value: string }) => (
  <MKView mTpx={6} style={SharedStyles.rowSpaceBetween}>
    <MKText color="gray101s" size={3} text={name} />
    <MKText flexShrink={1} mLpx={10} size={3} text={value} />
  </MKView>
);

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: DEFAULT_PAD_HORIZONTAL / 2 },
  heading: { columnGap: 10, flexWrap: 'wrap' },
});
