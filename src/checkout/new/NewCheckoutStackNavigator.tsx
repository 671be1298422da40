/*
 * Declares the pages of the new checkout, with their titles and header options, and the component
 * that shows them. The stack is built once when the module loads, and opens at the root page. The
 * options are functions, so a title can depend on the parameters of its route.
 */
import { useKeepGuest } from '@/checkout/services/useKeepGuest';
import { NavLeftElement } from '@/components/molecules/header/NavLeftElement';
import { createRouteStack } from '@/navigation/createRouteStack';
import { useResetToHome } from '@/navigation/resets';

import { AddressFormScreen } from './addresses/AddressFormScreen';
import { ShippingAddressScreen } from './addresses/ShippingAddressScreen';
import { ViewBagScreen } from './bag/ViewBagScreen';
import { NewOrderConfirmationScreen } from './confirmation/NewOrderConfirmationScreen';
import { DeliveryMethodScreen } from './delivery/DeliveryMethodScreen';
import { AddNewCardScreen } from './payment/AddNewCardScreen';
import { PaymentDetailsScreen } from './payment/PaymentDetailsScreen';
import { NewApplyPromoCodeScreen } from './promo/NewApplyPromoCodeScreen';
import { CheckoutRootScreen } from './root/CheckoutRootScreen';
import type { NewCheckoutParams } from './routes';
import { texts } from './texts';

/** Closes the confirmation. It leads home, since a placed order has no step to go back to. */
const CloseOrder = () => <NavLeftElement icon="closeX" onPress={useResetToHome()} />;

/**
 * Taken from the texts once, at load. The options below read the single titles from this object
 * whenever they are called.
 */
const { navTitles } = texts;

/**
 * Has to stay outside the component. A stack created during a render would be a new component type
 * each time, and React would remount all its screens and lose their state.
 */
const Stack = createRouteStack<NewCheckoutParams>({
  CheckoutRootScreen: { screen: CheckoutRootScreen, options: () => ({ title: navTitles.root }) },
  ShippingAddressScreen: {
    screen: ShippingAddressScreen,
    options: () => ({ title: navTitles.shippingAddress }),
  },
  AddressFormScreen: {
    screen: AddressFormScreen,
    // One form serves both kinds of address, so the title comes from the route's type. Whatever
    // isn't "Shipping" gets the billing title.
    options: ({ type }) => ({
      title: type === 'Shipping' ? navTitles.newShippingAddress : texts.newBillingAddress,
    }),
  },
  DeliveryMethodScreen: {
    screen: DeliveryMethodScreen,
    options: () => ({ title: navTitles.deliveryMethod }),
  },
  PaymentDetailsScreen: {
    screen: PaymentDetailsScreen,
    options: () => ({ title: navTitles.paymentDetails }),
  },
  AddNewCardScreen: { screen: AddNewCardScreen, options: () => ({ title: navTitles.newCard }) },
  // These two set their titles themselves.
  NewApplyPromoCodeScreen: { screen: NewApplyPromoCodeScreen, options: () => ({ title: '' }) },
  ViewBagScreen: { screen: ViewBagScreen, options: () => ({ title: '' }) },
  NewOrderConfirmationScreen: {
    screen: NewOrderConfirmationScreen,
    // Swiping back is turned off and the usual back button replaced, so neither leads from a
    // placed order to the payment.
    options: () => ({
      title: navTitles.orderConfirmation,
      gestureEnabled: false,
      // An element rather than a direct call, because CloseOrder uses a hook and needs a render of
      // its own.
      headerLeft: () => <CloseOrder />,
    }),
  },
});

/** The one-page checkout: a page that shows the whole order, and one for each thing that can be changed. */
export function NewCheckoutStackNavigator() {
  // Called in the navigator and not in a page, so it stays active while the shopper moves between
  // the pages.
  useKeepGuest();
  return <Stack initialRouteName="CheckoutRootScreen" />;
}
