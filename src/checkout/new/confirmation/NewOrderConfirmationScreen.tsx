import { logEvent } from '@/analytics/events';
import { ReferAFriendBanner } from '@/browse/grid/ReferAFriendBanner';
import type { CheckoutResponse } from '@/checkout/services/order';
import { useAskForRating, useReportPurchase } from '@/checkout/services/purchaseEvents';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { MKBottomButtonContainer } from '@/components/molecules/MKBottomButtonContainer';
import { orderConfirmationScreen } from '@/elementIds';
import { useDelayedPressStyle } from '@/hooks/timers';
import { useResetToHome, useResetToScreen } from '@/navigation/resets';
import { useNewCheckoutNavigation } from '@/navigation/screenNavigation';
import { useDisableOuterGesture } from '@/navigation/useDisableNav';
import { useIsUserLoggedIn } from '@/session/hooks';
import { ButtonStyles, EASY_TO_HIT } from '@/styles/buttons';

import { useCheckoutStore } from '../store/useCheckoutStore';
import { texts } from '../texts';
import { OrderConfirmationInfo } from './OrderConfirmationInfo';

const LINK: MKTextProps = { color: 'gray101s', size: 3, underline: true };

/** Leads members to their order history, and invites guests to create an account. */
function NextStep() {
  const navigation = useNewCheckoutNavigation();
  const resetToScreen = useResetToScreen();
  const openHistory = () => {
    logEvent('viewOrderHistoryTap');
    resetToScreen('MyOrdersScreen');
  };
  const createAccount = () => {
    logEvent('createAccountTap');
    navigation.navigate('CreateAccountScreen', { renderedByScreen: 'CHECKOUT' });
  };
  if (useIsUserLoggedIn()) {
    return (
      <MKText
        {...LINK}
        {...EASY_TO_HIT}
        alignSelf="flex-start"
        onPress={openHistory}
        text={texts.viewOrderHistory}
      />
    );
  }
  const link = <MKText {...LINK} key="link" onPress={createAccount} text={texts.createAnAccount} />;
  return <MKText size={3} text={[link, texts.toBetterTrack]} />;
}

/** Confirms a paid order. */
export function NewOrderConfirmationScreen() {
  const { checkoutData } = useCheckoutStore.getState();
  // The screen is opened only with an order in the store.
  return checkoutData ? <Confirmation checkoutData={checkoutData} /> : null;
}

function Confirmation({ checkoutData }: { checkoutData: CheckoutResponse }) {
  const resetToHome = useResetToHome();
  const email = useCheckoutStore(({ shippingAddress }) => shippingAddress?.email ?? '');
  const selectedPaymentMethod = useCheckoutStore(state => state.selectedPaymentMethod);
  useReportPurchase(checkoutData, useCheckoutStore.getState().checkoutContext);
  useAskForRating();
  const delayedStyle = useDelayedPressStyle();
  useDisableOuterGesture();

  return (
    <MKContainer>
      <MKScrollView contentContainerStyle={delayedStyle} testID={orderConfirmationScreen.CONTAINER}>
        <MKView pVpx={24} useDefaultPadX>
          <MKText accessibilityRole="header" hOrP="h" semiBold size={6} text={texts.thankYouForYourOrder} />
          <MKText mVpx={16} size={3} text={texts.anEmailHasBeenSentTo(email)} />
          <NextStep />
        </MKView>
        <ReferAFriendBanner source="app-checkout" />
        <OrderConfirmationInfo checkoutData={checkoutData} selectedPaymentMethod={selectedPaymentMethod} />
      </MKScrollView>
      <MKBottomButtonContainer>
        <MKButton
          containerStyle={[ButtonStyles.full, delayedStyle]}
          onPress={resetToHome}
          text={texts.continueShopping}
        />
      </MKBottomButtonContainer>
    </MKContainer>
  );
}
