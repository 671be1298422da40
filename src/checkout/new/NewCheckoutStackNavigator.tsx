import { createStackNavigator } from '@react-navigation/stack';
import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';

import { MKContainer } from '@/components/atoms/MKContainer';
import { NavLeftElement } from '@/components/molecules/header/NavLeftElement';
import { useResetToHome } from '@/navigation/resets';
import type { NewCheckoutParams } from '@/navigation/routeParams';
import { screenStackProps } from '@/navigation/screenStack';

import { ViewBagScreen } from './bag/ViewBagScreen';
import { NewOrderConfirmationScreen } from './confirmation/NewOrderConfirmationScreen';
import { AddNewCardScreen } from './payment/AddNewCardScreen';
import { PaymentDetailsScreen } from './payment/PaymentDetailsScreen';
import { CheckoutRootScreen } from './root/CheckoutRootScreen';
import { texts } from './texts';

type Route<Params> = { screen: ComponentType; options?: (params: Params) => StackNavigationOptions };

/** An order that was placed is left forwards only. */
const CloseOrder = () => <NavLeftElement icon="closeX" onPress={useResetToHome()} />;

const { navTitles } = texts;

const routes: { [Name in keyof NewCheckoutParams]: Route<NewCheckoutParams[Name]> } = {
  CheckoutRootScreen: { screen: CheckoutRootScreen, options: () => ({ title: navTitles.root }) },
  ShippingAddressScreen: { screen: MKContainer, options: () => ({ title: navTitles.shippingAddress }) },
  AddressFormScreen: {
    screen: MKContainer,
    options: ({ type }) => ({
      title: type === 'Shipping' ? navTitles.newShippingAddress : texts.newBillingAddress,
    }),
  },
  DeliveryMethodScreen: { screen: MKContainer, options: () => ({ title: navTitles.deliveryMethod }) },
  PaymentDetailsScreen: {
    screen: PaymentDetailsScreen,
    options: () => ({ title: navTitles.paymentDetails }),
  },
  AddNewCardScreen: { screen: AddNewCardScreen, options: () => ({ title: navTitles.newCard }) },
  // These two set their titles themselves.
  NewApplyPromoCodeScreen: { screen: MKContainer, options: () => ({ title: '' }) },
  ViewBagScreen: { screen: ViewBagScreen, options: () => ({ title: '' }) },
  NewOrderConfirmationScreen: {
    screen: NewOrderConfirmationScreen,
    options: () => ({
      title: navTitles.orderConfirmation,
      gestureEnabled: false,
      headerLeft: () => <CloseOrder />,
    }),
  },
};

const routeNames = Object.keys(routes) as (keyof NewCheckoutParams)[];

const Stack = createStackNavigator<NewCheckoutParams>();

/** The one-page checkout: a page that shows the whole order, and one for each thing that can be changed. */
export const NewCheckoutStackNavigator = () => (
  <Stack.Navigator {...screenStackProps} initialRouteName="CheckoutRootScreen">
    {routeNames.map(name => {
      const { screen, options } = routes[name];
      return (
        <Stack.Screen
          component={screen}
          key={name}
          name={name}
          options={options && (({ route }) => options(route.params as never))}
        />
      );
    })}
  </Stack.Navigator>
);
