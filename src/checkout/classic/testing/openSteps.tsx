/*
 * Brings a test to a chosen step of the classic checkout by pressing through it as a shopper
 * would. openSteps fills the store, mounts the screens, goes from the bag to the delivery step and
 * hands back the app for further use. goToReview carries on from the delivery step, so openSteps
 * has to finish first.
 */
import { act, waitFor } from '@testing-library/react-native';

import { getInitialInputState, OVCCountriesByRegion } from '@/checkout/services/addressForm';
import { doSetCheckoutFormCache, doSetCNCheckoutFormCache } from '@/checkout/services/formCache';
import { openCheckout } from '@/checkout/testing/openCheckout';
import { getCatalogRegion } from '@/localization/locale';
import { navigateToCheckout } from '@/navigation/navigateToCheckout';
import { getCurrentRouteName } from '@/navigation/rootNavigation';
import { doSetUserSetting } from '@/session/slices/settings';
import { press, renderScreens } from '@/testing/renderScreens';

import { CheckoutStackNavigator } from '../CheckoutStackNavigator';

const TYPED = {
  firstName: 'Robin',
  lastName: 'Lee',
  addressLine1: '1 Main St',
  phone: '2125550100',
  // As phone keyboards fill it in.
  email: 'robin@shop.example ',
};
const NEW_YORK = {
  zipCode: '10001',
  city: 'New York',
  state: { id: 33, code: 'NY', name: 'New York', countryId: 216 },
};
const BEIJING = {
  zipCode: '100000',
  city: { id: 1, name: '北京', stateId: 1, countryId: 42 },
  state: { id: 1, code: 'BJ', name: '北京', countryId: 42 },
  country: OVCCountriesByRegion.CN,
};

export const openFromBag = () => act(() => navigateToCheckout());

export async function goToDelivery() {
  await press('CONTINUE TO SHIPPING OPTIONS');
  // The press may resolve before the route has changed. Without this wait, the next press could
  // look for a text of the delivery step too early.
  await waitFor(() => expect(getCurrentRouteName()).toBe('ShippingOptionsScreen'));
}

/** The classic checkout of a shopper who has typed an address before, in front of the second step. */
export async function openSteps(options: Parameters<typeof openCheckout>[0] = {}) {
  const app = openCheckout(options);
  const typed = { ...getInitialInputState(), ...TYPED, ...NEW_YORK };
  // The cache is filled before the screens render, because goToDelivery types nothing and just
  // presses the button. The CN region takes a single address, other regions one for shipping and
  // one for billing, here the same.
  app.store.dispatch(
    getCatalogRegion() === 'CN'
      ? doSetCNCheckoutFormCache({ ...TYPED, ...BEIJING })
      : doSetCheckoutFormCache({ Shipping: typed, Billing: typed }),
  );
  app.store.dispatch(doSetUserSetting({ setting: 'showSaveAddressPrompt', bool: false }));
  await renderScreens({ CartScreen: () => null, CheckoutStackNavigator, HomeTabs: () => null });
  await openFromBag();
  await goToDelivery();
  return app;
}

export const CONTINUE = 'CONTINUE TO PAYMENT OPTIONS';

/** From the delivery over the sheet that asks for the payment. */
export async function goToReview(payment: string, delivery: string | RegExp = /^Service 1/) {
  // The default pattern is bound to the start of the text, so a delivery named "Service 1" is
  // found whatever follows its name.
  await press(delivery);
  await press(CONTINUE);
  await press(payment);
}
