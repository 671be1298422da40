import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useShallow } from 'zustand/react/shallow';

import { logEvent } from '@/analytics/events';
import type { EventKey } from '@/analytics/eventTables';
import { Icons } from '@/assets/icons';
import type { IconName } from '@/assets/icons';
import { useBagCount } from '@/bag/hooks';
import { ALL_CARD_LOGOS, PAYMENT_METHODS } from '@/checkout/services/paymentMethods';
import { usePlaceOrderButton } from '@/checkout/services/usePlaceOrderButton';
import { Divider } from '@/components/atoms/Divider';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKImage } from '@/components/atoms/MKImage';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { ScrollViewAboveBar } from '@/components/molecules/lists/MKScrollView';
import { MKBottomButtonContainer } from '@/components/molecules/MKBottomButtonContainer';
import { FlashBanner } from '@/components/molecules/overlays/FlashBanner';
import { inertProps } from '@/components/molecules/overlays/layers';
import { useIsWindowLow } from '@/hooks/useIsWindowLow';
import { useNewCheckoutNavigation } from '@/navigation/screenNavigation';
import { useCMSSiteFeatures } from '@/ovcConfig/siteFeatures';
import { preparePicture } from '@/platform/picture';
import { useIsUserLoggedIn, useUserId } from '@/session/hooks';
import { ButtonStyles } from '@/styles/buttons';
import { DEFAULT_PAD_HORIZONTAL, SharedStyles } from '@/styles/layout';

import { DeliveryMethodRow, ShippingAddressRow } from '../delivery/DeliveryRows';
import { PaymentDetailsRow } from '../payment/PaymentDetailsRow';
import { useSelectPaymentLogEffect, useTagCorrelationIDEffect } from '../purchaseEvents';
import { CheckoutListRow } from '../rows/CheckoutRow';
import { isDeliveredTo } from '../store/requests';
import { usePlaceOrderButtonState } from '../store/rules';
import { useCheckoutStore } from '../store/useCheckoutStore';
import { texts } from '../texts';
import { OrderTotals } from './OrderTotals';
import { PaymentWebViewModal } from './PaymentWebViewModal';
import { useOrder } from './useOrder';
import { usePlaceOrder } from './usePlaceOrder';

/** Pictures of this page and the following ones, loaded while the order is being created. */
const PICTURES: IconName[] = [
  'greenCheckCircle',
  ...Object.values(PAYMENT_METHODS).flatMap(({ logo }) => logo ?? []),
  ...ALL_CARD_LOGOS,
];

/** Shown when the order could not be created. */
const NoOrder = ({ onRetry }: { onRetry: () => void }) => (
  <MKContainer style={SharedStyles.centerAll} useDefaultPadX>
    <MKImage image="whoopsError" resizeMode="contain" size={120} />
    <MKText hOrP="h" mTpx={16} semiBold size={5} text={texts.sorry} />
    <MKText mVpx={16} text={texts.weveHadAProblem} textAlign="center" />
    <MKButton containerStyle={ButtonStyles.full} onPress={onRetry} text={texts.tryAgain} />
  </MKContainer>
);

/** The whole order on one page. Each part of it is changed on a page of its own. */
export function CheckoutRootScreen() {
  const navigation = useNewCheckoutNavigation();
  const userId = useUserId();
  const isLoggedIn = useIsUserLoggedIn();
  const bagCount = useBagCount();
  const { hasRemovePromoBox } = useCMSSiteFeatures();
  const { disabled } = usePlaceOrderButtonState();
  const { error, isLoading, isInitializing, flashBannerProps, hideFlashBanner } = useCheckoutStore(
    useShallow(state => ({
      error: state.error,
      isLoading: state.isLoading,
      isInitializing: state.isInitializing,
      flashBannerProps: state.flashBannerProps,
      hideFlashBanner: state.hideFlashBanner,
    })),
  );
  const { isBusy, pressButton, outcomes, follow } = usePlaceOrder();
  const tryAgain = useOrder(isBusy, outcomes.onSuccess);

  useEffect(() => PICTURES.forEach(name => preparePicture(Icons[name])), []);
  useSelectPaymentLogEffect();
  useTagCorrelationIDEffect();

  const openShippingAddress = () => {
    logEvent('shippingAddressTap');
    const { userAddresses, refetchAddresses } = useCheckoutStore.getState();
    // It may have changed on another device. One that couldn't be read before is there at the next press.
    if (isLoggedIn) void refetchAddresses(userId);
    if (userAddresses.some(isDeliveredTo)) navigation.navigate('ShippingAddressScreen');
    else navigation.navigate('AddressFormScreen', { type: 'Shipping', isGuestOrFirstAddress: true });
  };
  const open =
    (
      event: EventKey,
      screen: 'DeliveryMethodScreen' | 'PaymentDetailsScreen' | 'NewApplyPromoCodeScreen' | 'ViewBagScreen',
    ) =>
    () => {
      logEvent(event);
      navigation.navigate(screen);
    };

  const whilePaying = inertProps(isBusy);
  const isLow = useIsWindowLow();
  const bag = (
    <>
      <Divider />
      <CheckoutListRow
        onPress={open('viewBagTap', 'ViewBagScreen')}
        text={
          <>
            {texts.viewBag}
            {bagCount > 0 && <MKText color="gray101s" size={3} text={texts.numberOfItems(bagCount)} />}
          </>
        }
      />
    </>
  );

  const button = usePlaceOrderButton(!disabled && !isBusy, isLoading || isBusy);

  if (error === 'fatal') return <NoOrder onRetry={tryAgain} />;
  return (
    <MKContainer>
      <FlashBanner {...flashBannerProps} hideBanner={hideFlashBanner} useDefaultPaddingV />
      <MKView flex={1} {...whilePaying}>
        <ScrollViewAboveBar>
          <ShippingAddressRow onPress={openShippingAddress} />
          <DeliveryMethodRow onPress={open('deliveryMethodTap', 'DeliveryMethodScreen')} />
          <PaymentDetailsRow onPress={open('paymentDetailsTap', 'PaymentDetailsScreen')} />
          {!hasRemovePromoBox && (
            <CheckoutListRow
              disabled={isInitializing}
              onPress={open('promoCodeTap', 'NewApplyPromoCodeScreen')}
              text={texts.doYouHaveAPromoCode}
            />
          )}
          {isLow ? bag : <Divider />}
          {isLow && (
            <MKView pVpx={12} useDefaultPadX>
              <OrderTotals part="lines" />
            </MKView>
          )}
        </ScrollViewAboveBar>
        {!isLow && bag}
      </MKView>
      <MKBottomButtonContainer>
        <MKView style={styles.totals} {...whilePaying}>
          <OrderTotals part={isLow ? 'total' : undefined} />
        </MKView>
        <MKButton
          {...button}
          containerStyle={ButtonStyles.full}
          mTpx={12}
          onPress={() => void pressButton()}
          text={error ? texts.retry : texts.placeOrder}
        />
      </MKBottomButtonContainer>
      <PaymentWebViewModal {...outcomes} follow={follow} />
    </MKContainer>
  );
}

/** Aligns the totals with the rows above, whose margin grows with the screen. The bar itself already adds 16. */
const styles = StyleSheet.create({ totals: { marginHorizontal: DEFAULT_PAD_HORIZONTAL - 16 } });
