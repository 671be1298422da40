/*
 * Shows a paid order: its number, addresses, payment, totals and products, with a button back to
 * the home screen. The order comes from the checkout state or, failing that, from the route's
 * parameters, and the email and payment instrument fall back in the same way. The outer component
 * settles which order to show, and the inner one reports the purchase and renders. Guests can open
 * a login modal from here, whose visibility is held by the inner component.
 */
import { useState } from 'react';

import { LoginModal } from '@/account/login/LoginModal';
import { EditableProductList } from '@/bag/lineList/EditableProductList';
import { ReferAFriendBanner } from '@/browse/grid/ReferAFriendBanner';
import { EditableProductListContext, PaidCurrencyContext } from '@/catalog/contexts';
import { getShippingFromPatchedCheckout } from '@/checkout/services/order';
import type { CheckoutResponse } from '@/checkout/services/order';
import { useAskForRating, useReportPurchase } from '@/checkout/services/purchaseEvents';
import { OrderTotals } from '@/checkout/summary/OrderTotals';
import {
  AddressInfoSection,
  OrderInfo,
  PaymentMethodSectionSummary,
  SectionTitle,
} from '@/checkout/summary/sections';
import { Divider } from '@/components/atoms/Divider';
import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import type { MKTextProps } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { MKScrollView } from '@/components/molecules/lists/MKScrollView';
import { orderConfirmationScreen } from '@/elementIds';
import { useDelayedPressStyle } from '@/hooks/timers';
import { getCatalogRegion } from '@/localization/locale';
import { orderConfirmationTexts } from '@/localization/texts/orderConfirmationTexts';
import { useResetToHome, useResetToScreen } from '@/navigation/resets';
import { useClassicCheckoutRoute } from '@/navigation/screenNavigation';
import { useDisableOuterGesture } from '@/navigation/useDisableNav';
import { useIsUserLoggedIn } from '@/session/hooks';
import { EASY_TO_HIT } from '@/styles/buttons';
import { Colors } from '@/styles/colors';
import { SharedStyles } from '@/styles/layout';

import { useCheckoutState } from '../state/CheckoutProvider';
import { getSavedCard } from '../state/checkoutReducer';
import { PromoCodeRows } from '../totals/PromoCodeRows';

const LINK: MKTextProps = { color: 'red', size: 3, underline: true };

/** Leads members to their order history, and invites guests to create an account. */
function NextStep({ onLoginPress }: { onLoginPress: () => void }) {
  const resetToScreen = useResetToScreen();
  const { viewOrderHistory, createAnAccount, toBetterTrack } = orderConfirmationTexts;
  // The hook runs on each render because nothing returns before it. Moving it below an early
  // return would break React's rule that hooks are called in the same order.
  if (useIsUserLoggedIn()) {
    const openHistory = () => resetToScreen('MyOrdersScreen');
    return (
      <MKText
        {...LINK}
        {...EASY_TO_HIT}
        alignSelf="flex-start"
        onPress={openHistory}
        text={viewOrderHistory}
      />
    );
  }
  // The link needs a key because it is handed to the text below as an element of an array.
  const link = <MKText {...LINK} key="link" onPress={onLoginPress} text={createAnAccount} />;
  return <MKText size={3} text={[link, toBetterTrack]} />;
}

/** Confirms a paid order. An order that was paid outside the checkout's steps comes with the route's parameters. */
export function OrderConfirmationScreen() {
  const { checkoutData } = useCheckoutState();
  const { patchedCheckout } = useClassicCheckoutRoute<'OrderConfirmationScreen'>().params;
  // The state's order wins over the one in the parameters when both exist. With neither, nothing
  // is rendered, and the inner component with its purchase report never mounts.
  const order = checkoutData ?? patchedCheckout;
  return order ? <Confirmation order={order} /> : null;
}

/**
 * Kept apart from the screen so that its hooks run with an order that is known to exist; hooks
 * could not be called after the screen's check for null.
 */
function Confirmation({ order }: { order: CheckoutResponse }) {
  const { params } = useClassicCheckoutRoute<'OrderConfirmationScreen'>();
  const checkout = useCheckoutState();
  const email = checkout.email || (params.email ?? '');
  const resetToHome = useResetToHome();
  const [isLoginVisible, setIsLoginVisible] = useState(false);
  useReportPurchase(order, params.checkoutContext);
  useAskForRating();
  // One style goes to both the scrolled content and the button at the bottom, so the two change
  // together.
  const delayedStyle = useDelayedPressStyle();
  useDisableOuterGesture();

  const { orderId, createdDate, currency, shippingAddress, items } = order.checkoutOrder;
  // Stays undefined when the order has no shipping entry, and is passed on like that to the
  // address section and the totals.
  const shippingMethod = getShippingFromPatchedCheckout(order)?.shippingService.name;
  const texts = orderConfirmationTexts;

  // The product list stands inside the scroll view, so it is told not to use a FlatList: a
  // virtualized list nested in a scroll view of the same direction loses its windowing. The
  // currency given to the payment section and to the list's context is the order's own, so prices
  // there can follow what was paid. The login modal stays mounted and is shown by its flag.
  return (
    <MKContainer>
      <MKScrollView contentContainerStyle={delayedStyle} testID={orderConfirmationScreen.CONTAINER}>
        <MKView pVpx={24} useDefaultPadX>
          <MKText
            accessibilityRole="header"
            hOrP="h"
            semiBold
            size={getCatalogRegion() === 'CN' ? 8 : 6}
            text={texts.title}
          />
          <MKText mTpx={16} size={3} text={texts.formatString(texts.email, email)} />
          <MKText mVpx={16} size={3} text={texts.pleaseAllow} />
          <NextStep onLoginPress={() => setIsLoginVisible(true)} />
        </MKView>
        <ReferAFriendBanner source="app-checkout" />
        <MKView mBpx={30} useDefaultPadX>
          <SectionTitle text={texts.orderInfo} />
          <OrderInfo createdDate={createdDate} orderId={orderId} />
          <SectionTitle text={texts.shippingInfo} />
          <AddressInfoSection addressData={shippingAddress} shippingMethod={shippingMethod} />
          <SectionTitle text={texts.paymentMethod} />
          <PaymentMethodSectionSummary
            currency={currency}
            paymentInstrument={checkout.selectedPaymentInstrument ?? params.paymentInstrument}
            paymentToken={getSavedCard(checkout)}
          />
        </MKView>
        <Divider />
        <OrderTotals
          dataSource={order}
          disableDefaultStyle
          shippingMethod={shippingMethod}
          style={[SharedStyles.defaultPadding, { backgroundColor: Colors.white }]}>
          <PromoCodeRows checkout={order} hidePromoCode lockPromoCode />
        </OrderTotals>
        <Divider />
        <MKView useDefaultPadX>
          <SectionTitle text={texts.cartDetails} />
        </MKView>
        <EditableProductListContext value="OrderConfirmationScreen">
          <PaidCurrencyContext value={currency}>
            <EditableProductList products={items} useFlatList={false} />
          </PaidCurrencyContext>
        </EditableProductListContext>
      </MKScrollView>
      <MKButton
        containerStyle={delayedStyle}
        onPress={resetToHome}
        text={texts.continueShopping}
        useBottomDefaults
      />
      <LoginModal
        onRequestClose={() => setIsLoginVisible(false)}
        renderedByScreen="CHECKOUT"
        visible={isLoginVisible}
      />
    </MKContainer>
  );
}
