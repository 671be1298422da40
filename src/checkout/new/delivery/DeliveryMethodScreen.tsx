import { FlatList, StyleSheet } from 'react-native';

import { logEventWithParams } from '@/analytics/events';
import { sortShippingOptions } from '@/checkout/services/order';
import type { ShippingOption } from '@/checkout/services/order';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { MKBottomButtonContainer } from '@/components/molecules/MKBottomButtonContainer';
import { MKSelectableRow } from '@/components/molecules/rows/MKSelectableRow';
import { useNewCheckoutNavigation } from '@/navigation/screenNavigation';
import { ButtonStyles } from '@/styles/buttons';
import { DEFAULT_PAD_HORIZONTAL, SharedStyles } from '@/styles/layout';
import { DEFAULT_SCROLL_VIEW_PROPS } from '@/styles/lists';

import { useCheckoutStore } from '../store/useCheckoutStore';
import { texts } from '../texts';
import { DeliveryEstimate } from './DeliveryRows';

export const TEST_IDS = { deliveryMethodRow: (name: string) => `DELIVERY_METHOD_ROW_${name}` } as const;

const NameAndPrice = ({ shippingService: { name }, formattedPrice = '' }: ShippingOption) => (
  <MKText
    mBpx={4}
    size={3}
    text={
      <>
        <MKText semiBold size={3} text={name} />
        {` (${formattedPrice})`}
      </>
    }
  />
);

/** The delivery options, cheapest first. A press selects one at once. */
export function DeliveryMethodScreen() {
  const navigation = useNewCheckoutNavigation();
  const checkoutData = useCheckoutStore(state => state.checkoutData);
  const selected = useCheckoutStore(({ shippingOption }) => shippingOption?.shippingService);
  const setShippingOption = useCheckoutStore(state => state.setShippingOption);

  const confirm = () => {
    if (selected) logEventWithParams('deliveryMethodConfirm', { shippingOption: selected.name });
    navigation.navigate('PaymentDetailsScreen');
  };

  if (!checkoutData) return <MKContainer />;
  return (
    <MKContainer>
      <FlatList
        {...DEFAULT_SCROLL_VIEW_PROPS}
        accessibilityRole="radiogroup"
        data={sortShippingOptions(checkoutData.shippingOptions)}
        keyExtractor={({ shippingService }) => String(shippingService.id)}
        renderItem={({ item }) => (
          <MKSelectableRow
            accessibilityRole="radio"
            isSelected={item.shippingService.id === selected?.id}
            item={item}
            onPress={setShippingOption}
            showWhenNotSelected
            style={[SharedStyles.bottomListBorderLine, styles.row]}
            testID={TEST_IDS.deliveryMethodRow(item.shippingService.name)}
            togglePosition="top-right">
            <MKView flex={1}>
              <NameAndPrice {...item} />
              <DeliveryEstimate {...item.shippingService} />
            </MKView>
          </MKSelectableRow>
        )}
      />
      <MKBottomButtonContainer>
        <MKButton containerStyle={ButtonStyles.full} onPress={confirm} text={texts.continueToPayment} />
      </MKBottomButtonContainer>
    </MKContainer>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: DEFAULT_PAD_HORIZONTAL, paddingVertical: 16 },
});
