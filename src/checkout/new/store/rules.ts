/*
 * Turns the checkout's state into what the rows and the order button need: whether they are
 * disabled, and what they show. Hooks that return an object pass a reader to `useRule`, which
 * compares the result field by field, so a component renders again only when one of those fields
 * changes, although the reader builds a new object each time. The reasons that can block an order
 * are small functions of the state, which `canPlaceOrder` combines.
 */
import { useShallow } from 'zustand/react/shallow';

import { lacksSecurityCode } from '@/checkout/services/order';
import { isCard } from '@/checkout/services/paymentMethods';

import { isCreditCardPaymentToken } from './state';
import type { CheckoutStoreState } from './state';
import { useCheckoutStore } from './useCheckoutStore';

/** Derives from the store what the shopper can do next. */
const useRule = <Result extends object>(read: (state: CheckoutStoreState) => Result) =>
  useCheckoutStore(useShallow(read));

export const useShippingAddressRowState = () =>
  useRule(({ isInitializing, shippingAddress }) => ({ disabled: isInitializing, shippingAddress }));

/** The chosen delivery as the order offers it now: a promo code can change its price. */
function getDeliveryMethod({ checkoutData, shippingOption }: CheckoutStoreState) {
  const chosenId = shippingOption?.shippingService.id;
  const offered = checkoutData?.shippingOptions.find(
    ({ shippingService }) => shippingService.id === chosenId,
  );
  // Falls back to the chosen option itself while there is no order, or when the order doesn't list
  // that option.
  return offered ?? shippingOption;
}

export const useDeliveryMethodRowState = () =>
  useRule(state => ({
    disabled: state.isInitializing || !state.shippingAddress || !state.checkoutData,
    deliveryMethod: getDeliveryMethod(state),
    shippingAddress: state.shippingAddress,
  }));

/**
 * True only for a saved card; wallets and cards that were just typed give false.
 */
const isCVVRequired = ({ selectedPaymentMethod, selectedCardCVV }: CheckoutStoreState) =>
  isCreditCardPaymentToken(selectedPaymentMethod) &&
  lacksSecurityCode(selectedPaymentMethod.paymentToken, selectedCardCVV);

export const usePaymentMethodRowState = () =>
  useRule(state => ({
    disabled: state.isInitializing || !state.shippingAddress || !state.shippingOption,
    selectedPaymentMethod: state.selectedPaymentMethod,
    useShippingAddressForBilling: state.useShippingAddressForBilling,
    billingAddress: state.billingAddress,
    isCVVRequired: isCVVRequired(state),
  }));

/**
 * The order limit of the selected payment method, if the total exceeds it. Codes are compared loosely, because the
 * platform lists "PayPalExp" for the method "PayPal".
 */
function findExceededMaximum({
  checkoutData,
  selectedPaymentMethod,
}: CheckoutStoreState): number | undefined {
  if (!checkoutData || !selectedPaymentMethod) return undefined;
  const code = selectedPaymentMethod.method.toLowerCase();
  // The account's code has to contain the method's, not the other way round: 'paypalexp' contains
  // 'paypal'.
  const account = checkoutData.paymentMethods.customerAccounts.find(other =>
    other.code.toLowerCase().includes(code),
  );
  // With a limit of 1000, a total of 1000 gives undefined and 1000.01 gives 1000. A missing limit,
  // or one of 0, counts as no limit.
  return account?.max && checkoutData.checkoutOrder.grandTotal > account.max ? account.max : undefined;
}

export const useDoesGrandTotalExceedsMaxValue = () =>
  useRule(state => {
    const maxValue = findExceededMaximum(state);
    return { exceedsMaxValue: maxValue !== undefined, maxValue };
  });

/** Only cards ask for a billing address. */
const lacksBillingAddress = (state: CheckoutStoreState) =>
  !!state.selectedPaymentMethod &&
  isCard(state.selectedPaymentMethod.method) &&
  !state.useShippingAddressForBilling &&
  !state.billingAddress;

/**
 * Two of the errors are checked first, so they enable the button even without a payment method.
 * 'fatal' has no such exception and goes through the conditions below.
 */
function canPlaceOrder(state: CheckoutStoreState): boolean {
  // The button is then a retry button.
  if (state.error === 'patch' || state.error === 'fetchCharges') return true;
  return (
    !state.isLoading &&
    !state.isPromoCodeProcessing &&
    !!state.shippingAddress &&
    !!state.selectedPaymentMethod &&
    !isCVVRequired(state) &&
    !lacksBillingAddress(state) &&
    findExceededMaximum(state) === undefined
  );
}

export const usePlaceOrderButtonState = () => useRule(state => ({ disabled: !canPlaceOrder(state) }));

/**
 * A single value, so the store's own comparison is enough without `useShallow`.
 */
export const useSelectedPaymentTokenId = () =>
  useCheckoutStore(({ selectedPaymentMethod: selected }) =>
    isCreditCardPaymentToken(selected) ? selected.paymentToken.id : undefined,
  );
