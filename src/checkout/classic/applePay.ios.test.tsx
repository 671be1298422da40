import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { resetFlagCache, stringFlags } from '@/featureFlags/flags';
import { getStoreState } from '@/store/getStore';
import { paymentSheet } from '@/testing/platform/paymentRequest';
import { press } from '@/testing/renderScreens';

import { goToReview, openSteps } from './testing/openSteps';

// Jest lifts this call above the imports, so the modules under test already load with the rollout
// switched on. The other exports stay real.
jest.mock('@/platform/build', () => ({ ...jest.requireActual('@/platform/build'), ENABLE_ROLLOUT: true }));

jest.mock('@/platform/webView', () => ({ WebView: () => null }));

const PLACE_ORDER = 'PLACE ORDER';

beforeEach(() => {
  stringFlags.applePayAutoPromoCode.value = 'APPLE';
  // The flag was changed after import, so a value cached earlier has to go.
  resetFlagCache();
  Object.assign(paymentSheet, { canPay: true, shown: undefined, end: undefined });
});

test('an order paid by Apple Pay gets its code, and costs what page and sheet say', async () => {
  const { countCharges, getRequests } = await openSteps();
  await goToReview('Apple Pay');
  // The bag costs 150 and delivery 5, and the code takes 10 off.
  await screen.findByText('$145.00');
  expect(screen.queryByText('APPLE APPLIED')).toBeNull();

  await press(PLACE_ORDER);
  await waitFor(() => expect(paymentSheet.shown).toBeDefined());
  await act(() => paymentSheet.shown!.close());
  // Closing the sheet is the shopper's choice and raises no alert.
  expect(getStoreState().alert.visible).toBe(false);

  await press(PLACE_ORDER);
  await waitFor(() => expect(paymentSheet.shown).toBeDefined());
  expect(paymentSheet.shown!.details.total.amount.value).toBe('145.00');
  await act(() => paymentSheet.shown!.pay({ paymentData: {} } as never));
  await screen.findByText('Thank you for your order!');
  expect(countCharges()).toBe(1);
  const [instrument] = getRequests('POST /payment/v1/intents/*/instruments');
  expect(instrument!.body).toMatchObject({ method: 'ApplePay', amounts: [{ value: 145 }] });
});

// TEN also takes 10 off, so with it the page says 145 both times. Only the promocode on the last
// order tells the two codes apart.
test.each([undefined, 'TEN'])(
  'whoever goes back to pay otherwise pays with the code from before: %s',
  async own => {
    const { orders } = await openSteps();
    if (own) {
      await press('Enter Promo Code');
      await act(() => getStoreState().alert.button2Props!.onPress!({ inputValue: own, isValid: true }));
      await screen.findByText('$140.00');
    }
    await goToReview('Apple Pay');
    await screen.findByText('$145.00');
    // Screens lower in the stack have a back button too; the last one found belongs to the top
    // screen.
    await fireEvent.press(screen.getAllByTestId('nav-left-element').at(-1)!);
    await goToReview('PayPal');
    await screen.findByText('AUTHORIZE PAYMENT WITH PAYPAL');
    expect(orders.at(-1)!.promocode).toBe(own);
    expect(screen.getByText(own ? '$145.00' : '$155.00')).toBeTruthy();
  },
);
