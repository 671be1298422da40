/*
 * Puts the shared store into a chosen state and reads the hooks from it, without a platform or a
 * screen. The rows of the table start from a checkout that is ready to pay, change some of its
 * fields, and say whether the button is then enabled.
 */
import { renderHook } from '@testing-library/react-native';

import { makeCard, makeShippingOption } from '@/checkout/testing/openCheckout';

import { useDeliveryMethodRowState, usePlaceOrderButtonState } from './rules';
import { INITIAL_CHECKOUT_STATE } from './state';
import type { CheckoutStoreState } from './state';
import { useCheckoutStore } from './useCheckoutStore';

const withTotal = (grandTotal: number) =>
  ({
    checkoutOrder: { grandTotal },
    paymentMethods: { customerAccounts: [{ code: 'PayPalExp', max: 1000 }] },
  }) as CheckoutStoreState['checkoutData'];

const strictCard = {
  method: 'CreditCardEnding',
  paymentToken: makeCard('visa', { forceCvvRequest: true }),
} as const;
/**
 * The total equals the wallet's limit of 1000 on purpose: the order may reach it, and only a total
 * above it, such as 1000.01, is refused.
 */
const READY = {
  shippingAddress: {} as never,
  selectedPaymentMethod: { method: 'PayPal' } as const,
  checkoutData: withTotal(1000),
};

test.each<[string, Partial<CheckoutStoreState>, boolean]>([
  ['everything chosen', {}, true],
  ['more than the wallet takes', { checkoutData: withTotal(1000.01) }, false],
  ['the order being changed', { isLoading: true }, false],
  ['a code being put on', { isPromoCodeProcessing: true }, false],
  ['no way to pay', { selectedPaymentMethod: undefined }, false],
  ['a card that wants its code', { selectedPaymentMethod: strictCard, selectedCardCVV: '12' }, false],
  ['a card with its code', { selectedPaymentMethod: strictCard, selectedCardCVV: '123' }, true],
  [
    'a card without a billing address',
    { selectedPaymentMethod: strictCard, selectedCardCVV: '123', useShippingAddressForBilling: false },
    false,
  ],
  ['a wallet without a billing address', { useShippingAddressForBilling: false }, true],
  ['a failed change to try again', { error: 'patch', selectedPaymentMethod: undefined }, true],
])('with %s the order can be placed: %s', async (_, changes, canPlace) => {
  // `setState` merges, so the initial state has to come first to clear what the row before has
  // set.
  useCheckoutStore.setState({ ...INITIAL_CHECKOUT_STATE, ...READY, ...changes });
  const { result } = await renderHook(() => usePlaceOrderButtonState());
  expect(result.current.disabled).toBe(!canPlace);
});

test('the chosen delivery has the price of the newest answer', async () => {
  // The chosen option has id 1 and the price 0, while the order now offers id 1 for 12. The hook
  // has to match by id and take the order's price, not that of the first option, 25.
  const checkoutData = { shippingOptions: [makeShippingOption(2, 25), makeShippingOption(1, 12)] } as never;
  useCheckoutStore.setState({ checkoutData, shippingOption: makeShippingOption(1, 0) as never });
  const { result } = await renderHook(() => useDeliveryMethodRowState());
  expect(result.current.deliveryMethod?.formattedPrice).toBe('$12');
});
