import { act } from '@testing-library/react-native';

import { press, renderScreens } from '@/testing/renderScreens';
import { OVCCountriesByRegion } from '@/checkout/services/addressForm';
import { patchCheckoutWithForm, postCheckout } from '@/checkout/services/orderRequests';
import { openCheckout } from '@/checkout/testing/openCheckout';
import { getCatalogRegion } from '@/localization/locale';
import { rootNavigate } from '@/navigation/rootNavigation';

import { Steps } from '../CheckoutStackNavigator';
import { CheckoutProvider } from '../state/CheckoutProvider';
import { checkoutInitialState } from '../state/checkoutReducer';

const ADDRESS = {
  firstName: 'Robin',
  lastName: 'Lee',
  addressLine1: '1 Main St',
  addressLine2: '',
  zipCode: '10001',
  city: 'New York',
  state: { id: 33, code: 'NY', name: 'New York', countryId: 216 },
  phone: '5550100',
  email: 'robin@shop.example',
};

/** The classic checkout of a shopper who has typed an address, and is asked for the delivery. */
export async function openSteps(options: Parameters<typeof openCheckout>[0] = {}) {
  const app = openCheckout(options);
  const form = { ...ADDRESS, country: OVCCountriesByRegion[getCatalogRegion()] };
  const { id: orderId } = await postCheckout({ bagIdOrItemList: app.beginning.bagId });
  const order = await patchCheckoutWithForm({
    orderId,
    shippingFormData: form,
    billingFormData: form,
    isLoggedIn: options.isMember !== false,
  });
  const state = {
    ...checkoutInitialState,
    checkoutData: order,
    email: form.email,
    paymentTokens: order.userPaymentTokens,
  };
  await renderScreens({
    CartScreen: () => null,
    CheckoutStackNavigator: () => (
      <CheckoutProvider storybookInitialState={state}>
        <Steps initialRouteName="ShippingOptionsScreen" />
      </CheckoutProvider>
    ),
  });
  await act(() => rootNavigate('CheckoutStackNavigator'));
  return app;
}

export const CONTINUE = 'CONTINUE TO PAYMENT OPTIONS';

/** From the delivery over the sheet that asks for the payment. */
export async function goToReview(payment: string, delivery: string | RegExp = /^Service 1/) {
  await press(delivery);
  await press(CONTINUE);
  await press(payment);
}
