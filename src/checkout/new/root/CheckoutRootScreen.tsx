import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useShallow } from 'zustand/react/shallow';

import { logEvent } from '@/analytics/events';
import type { EventKey } from '@/analytics/eventTables';
import { Icons } from '@/assets/icons';
import type { IconName } from '@/assets/icons';
import { useBagCount } from '@/bag/hooks';
import { useNeedsNewOrder } from '@/checkout/services/orderedBag';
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
import { useRetryOnline } from '@/hooks/useRetryOnline';
import { useNewCheckoutNavigation } from '@/navigation/screenNavigation';
import { useCMSSiteFeatures } from '@/ovcConfig/siteFeatures';
import { preparePicture } from '@/platform/picture';
import { useBagId, useUserEmail, useUserId } from '@/session/hooks';
import { getIsRegisteredUser } from '@/session/slices/profile';
import { getStoreState } from '@/store/getStore';
import { ButtonStyles } from '@/styles/buttons';
import { DEFAULT_PAD_HORIZONTAL, SharedStyles } from '@/styles/layout';

import { useOpenShippingAddress } from '../addresses/useOpenShippingAddress';
import { DeliveryMethodRow, ShippingAddressRow } from '../delivery/DeliveryRows';
import { PaymentDetailsRow } from '../payment/PaymentDetailsRow';
import { useSelectPaymentLogEffect, useTagCorrelationIDEffect } from '../purchaseEvents';
import { CheckoutListRow } from '../rows/CheckoutRow';
import { usePlaceOrderButtonState } from '../store/rules';
import { useCheckoutStore } from '../store/useCheckoutStore';
import { texts } from '../texts';
import { OrderTotals } from './OrderTotals';
import { PaymentWebViewModal } from './PaymentWebViewModal';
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
  const bagId = useBagId();
  const userId = useUserId();
  const email = useUserEmail();
  const bagCount = useBagCount();
  const { hasRemovePromoBox } = useCMSSiteFeatures();
  const { disabled } = usePlaceOrderButtonState();
  const { checkoutData, error, isLoading, isInitializing, flashBannerProps, hideFlashBanner } =
    useCheckoutStore(
      useShallow(state => ({
        checkoutData: state.checkoutData,
        error: state.error,
        isLoading: state.isLoading,
        isInitializing: state.isInitializing,
        flashBannerProps: state.flashBannerProps,
        hideFlashBanner: state.hideFlashBanner,
      })),
    );
  const { isPaying, isPaid, pressButton, outcomes, follow } = usePlaceOrder();
  // The order is locked while it is being paid, and until the confirmation has replaced this page.
  const isBusy = isPaying || isPaid;

  useEffect(() => PICTURES.forEach(name => preparePicture(Icons[name])), []);
  useSelectPaymentLogEffect();
  useTagCorrelationIDEffect();

  const begin = () =>
    void useCheckoutStore.getState().initialize({ bagId, userId, email, onPaidBefore: outcomes.onSuccess });

  /** An order that was there already is made anew with all that was chosen for it. */
  const tryAgain = () => {
    const { checkoutData, resetCheckout } = useCheckoutStore.getState();
    if (checkoutData) void resetCheckout();
    else begin();
  };
  useRetryOnline(error === 'fatal', tryAgain);

  // React itself listens to the store only after the first paint.
  const [, renderBeforePaint] = useState(false);
  useLayoutEffect(
    () => useCheckoutStore.subscribe(({ isInitializing: hasBegun }) => hasBegun, renderBeforePaint),
    [],
  );
  // In a layout effect, because the store still holds the previous order, which must not be painted. Another shopper
  // needs a new order, but a running payment is finished first.
  const shopper = useRef<{ userId: number; email?: string }>(undefined);
  useLayoutEffect(() => {
    const former = shopper.current;
    if (isBusy || former?.userId === userId) return;
    shopper.current = { userId, email };
    // What a member was typing on another page must not be saved for the next shopper.
    if (former?.email) navigation.popTo('CheckoutRootScreen');
    begin();
  });

  // Not when the shopper changes, who may still be paying.
  useFocusEffect(
    useCallback(() => {
      const isMember = getIsRegisteredUser(getStoreState().user);
      void useCheckoutStore.getState().patchCheckout(isMember);
    }, []),
  );

  const [isReadingAddresses, openShippingAddress] = useOpenShippingAddress();
  const open =
    (
      event: EventKey,
      screen: 'DeliveryMethodScreen' | 'PaymentDetailsScreen' | 'NewApplyPromoCodeScreen' | 'ViewBagScreen',
    ) =>
    () => {
      logEvent(event);
      navigation.navigate(screen);
    };

  // On another phone, say. While the outcome of a payment is unknown, the bag may have changed because the order was paid.
  const hasBagChanged = useNeedsNewOrder(checkoutData);
  const mayFollowBag = useIsFocused() && !isBusy && (!error || error === 'patch');
  const mustFollowBag = hasBagChanged && mayFollowBag && !isLoading;
  useEffect(() => {
    // Another shopper's order may have been begun in the same moment.
    const checkout = useCheckoutStore.getState();
    if (mustFollowBag && !checkout.isLoading) void checkout.resetCheckout();
  }, [mustFollowBag]);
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

  const button = usePlaceOrderButton(!disabled && !isBusy, isLoading || isBusy || isReadingAddresses);

  if (error === 'fatal') return <NoOrder onRetry={tryAgain} />;
  return (
    <MKContainer>
      <FlashBanner {...flashBannerProps} hideBanner={hideFlashBanner} useDefaultPaddingV />
      <MKView flex={1} {...whilePaying}>
        <ScrollViewAboveBar>
          <ShippingAddressRow onPress={() => void openShippingAddress()} />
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
