import type { PaymentInstrument } from '@/checkout/services/instruments';
import { sortPaymentTokens } from '@/checkout/services/order';
import type { CheckoutResponse, PaymentToken } from '@/checkout/services/order';
import { getShownInstrument } from '@/checkout/services/payments/keptPayments';
import type { Payment } from '@/checkout/services/payments/keptPayments';
import { cartTexts } from '@/localization/texts/cartTexts';

type BannerProps = { visible: boolean; text: string };

/** State that is shared by the steps of the classic checkout, for as long as their navigator is mounted. */
export type CheckoutState = {
  /** The order could not be created. */
  error: boolean;
  /**
   * A request is running, and the current screen can't be left. `SET_CHECKOUT_SUCCESS` ends it, so a step that
   * continues with another request must set it again.
   */
  isLoading: boolean;
  isPromoLoading: boolean;
  /** The order as the platform answered last. */
  checkoutData?: CheckoutResponse;
  flashBannerProps: BannerProps;
  /** It has no id for a saved card whose security code is still missing. */
  selectedPaymentInstrument?: Partial<PaymentInstrument>;
  useShippingForBilling: boolean;
  email: string;
  /** The delivery option that the shopper has selected. The platform's order may not have it yet. */
  selectedShippingServiceId?: number;
  /** The review has applied the promo code that is reserved for Apple Pay. */
  isApplePayPromoAutoApplied: boolean;
  /** That code has to be removed, because the shopper went back to choose another payment method. */
  shouldRemoveApplePayPromo: boolean;
  /** The confirmation is about to replace the steps, which nothing else may take away any more. */
  isPaid: boolean;
  /** The charge whose payment page was opened, until its outcome is known or another attempt begins. */
  chargeId: string;
  /** The card used last comes first. */
  paymentTokens?: PaymentToken[];
};

/** A request is running, so the current step can't be left. */
export const getIsBusy = ({ isLoading, isPromoLoading }: CheckoutState) => isLoading || isPromoLoading;

/** The saved card that is offered: the one used last, unless it has expired. */
export const getSavedCard = ({ paymentTokens }: CheckoutState) =>
  paymentTokens?.find(({ tokenExpired }) => !tokenExpired);

const NO_BANNER: BannerProps = { visible: false, text: '' };

export const checkoutInitialState: CheckoutState = {
  error: false,
  isLoading: false,
  isPromoLoading: false,
  checkoutData: undefined,
  flashBannerProps: NO_BANNER,
  selectedPaymentInstrument: undefined,
  useShippingForBilling: true,
  email: '',
  selectedShippingServiceId: undefined,
  isApplePayPromoAutoApplied: false,
  shouldRemoveApplePayPromo: false,
  isPaid: false,
  chargeId: '',
  paymentTokens: [],
};

type WithOrder = { checkoutData: CheckoutResponse };
type WithBanner = { bannerProps: BannerProps };

/** Actions carry their fields beside `type`, without a `payload`. */
export type CheckoutAction =
  | { type: 'SET_CHECKOUT_ERROR'; error: boolean }
  | ({ type: 'SET_CHECKOUT_SUCCESS' } & WithOrder)
  | ({ type: 'SET_PAID'; email: string; selectedPaymentInstrument?: Partial<PaymentInstrument> } & WithOrder)
  | { type: 'SET_CHECKOUT_LOADING' }
  | ({ type: 'SET_PROMO_CODE_ERROR' } & WithBanner)
  | ({ type: 'SET_PROMO_CODE_SUCCESS' } & WithOrder & WithBanner)
  | { type: 'SET_PROMO_CODE_LOADING' }
  | ({ type: 'SET_FLASH_BANNER' } & WithBanner)
  | { type: 'RESET_CHECKOUT' }
  | { type: 'SET_LOADING'; isLoading: boolean }
  | { type: 'SET_EMAIL'; email: string }
  | { type: 'SET_CHARGE_ID'; chargeId: string }
  | { type: 'SET_SELECTED_SHIPPING_SERVICE'; selectedShippingServiceId: number }
  | { type: 'SET_USE_SHIPPING_FOR_BILLING'; useShippingForBilling?: boolean }
  | { type: 'SET_SELECTED_PAYMENT_INSTRUMENT'; paymentInstrument?: Partial<PaymentInstrument> }
  | { type: 'SET_IS_APPLE_PAY_PROMO_AUTO_APPLIED'; isApplePayPromoAutoApplied: boolean }
  | { type: 'SET_SHOULD_REMOVE_APPLE_PAY_PROMO'; shouldRemoveApplePayPromo: boolean }
  | { type: 'SET_PAYMENT_TOKENS'; paymentTokens: PaymentToken[] };

const NOT_LOADING = { isLoading: false, isPromoLoading: false };

function getChanges(state: CheckoutState, action: CheckoutAction): Partial<CheckoutState> {
  switch (action.type) {
    case 'SET_CHECKOUT_ERROR':
      return { error: action.error, ...NOT_LOADING };
    case 'SET_CHECKOUT_SUCCESS':
      return { checkoutData: action.checkoutData, isLoading: false, error: false };
    case 'SET_PAID': {
      const { checkoutData, email, selectedPaymentInstrument } = action;
      return { checkoutData, email, selectedPaymentInstrument, isPaid: true, error: false, ...NOT_LOADING };
    }
    case 'SET_CHECKOUT_LOADING':
      return { isLoading: true, error: false };
    case 'SET_PROMO_CODE_ERROR':
      return { flashBannerProps: action.bannerProps, ...NOT_LOADING };
    case 'SET_PROMO_CODE_SUCCESS':
      return { checkoutData: action.checkoutData, flashBannerProps: action.bannerProps, ...NOT_LOADING };
    case 'SET_PROMO_CODE_LOADING':
      return { isLoading: true, isPromoLoading: true };
    case 'SET_FLASH_BANNER':
      return { flashBannerProps: action.bannerProps };
    case 'RESET_CHECKOUT':
      return checkoutInitialState;
    case 'SET_USE_SHIPPING_FOR_BILLING':
      return { useShippingForBilling: action.useShippingForBilling ?? !state.useShippingForBilling };
    case 'SET_SELECTED_PAYMENT_INSTRUMENT':
      return { selectedPaymentInstrument: action.paymentInstrument };
    default: {
      const { type: _type, ...changes } = action;
      return changes;
    }
  }
}

/** Late answers must not change what the confirmation shows. */
const AFTER_PAYMENT: CheckoutAction['type'][] = ['SET_PAYMENT_TOKENS', 'RESET_CHECKOUT'];

export function checkoutReducer(state: CheckoutState, action: CheckoutAction): CheckoutState {
  if (state.isPaid && !AFTER_PAYMENT.includes(action.type)) return state;
  return { ...state, ...getChanges(state, action) };
}

export const actionSetCheckoutData = (checkoutData: CheckoutResponse): CheckoutAction => ({
  type: 'SET_CHECKOUT_SUCCESS',
  checkoutData,
});
export const actionSetPaid = (payment: Payment): CheckoutAction => ({
  type: 'SET_PAID',
  checkoutData: payment.order,
  email: payment.email,
  selectedPaymentInstrument: getShownInstrument(payment),
});
export const actionPromoLoading = (): CheckoutAction => ({ type: 'SET_PROMO_CODE_LOADING' });
export const actionPromoError = (text: string = cartTexts.promoCodeError): CheckoutAction => ({
  type: 'SET_PROMO_CODE_ERROR',
  bannerProps: { visible: true, text },
});
export const actionPromoFinishedLoading = (checkoutData: CheckoutResponse): CheckoutAction => ({
  type: 'SET_PROMO_CODE_SUCCESS',
  checkoutData,
  bannerProps: NO_BANNER,
});
export function actionPromoCodeSuccess(checkoutData: CheckoutResponse): CheckoutAction {
  const { promocode = '' } = checkoutData.checkoutOrder;
  const text = String(cartTexts.formatString(cartTexts.discountApplied, { promocode }));
  return { type: 'SET_PROMO_CODE_SUCCESS', checkoutData, bannerProps: { visible: true, text } };
}
export const actionLoading = (isLoading: boolean): CheckoutAction => ({ type: 'SET_LOADING', isLoading });
export const actionSetFlashBanner = (bannerProps: BannerProps): CheckoutAction => ({
  type: 'SET_FLASH_BANNER',
  bannerProps,
});
export const actionSetEmail = (email: string): CheckoutAction => ({ type: 'SET_EMAIL', email });
export const actionSelectShippingService = (selectedShippingServiceId: number): CheckoutAction => ({
  type: 'SET_SELECTED_SHIPPING_SERVICE',
  selectedShippingServiceId,
});
/** Toggles it when no value is given. */
export const actionToggleShippingForBilling = (useShippingForBilling?: boolean): CheckoutAction => ({
  type: 'SET_USE_SHIPPING_FOR_BILLING',
  useShippingForBilling,
});
export const actionSetSelectedPaymentInstrument = (
  paymentInstrument?: Partial<PaymentInstrument>,
): CheckoutAction => ({ type: 'SET_SELECTED_PAYMENT_INSTRUMENT', paymentInstrument });
export const actionSetChargeId = (chargeId: string): CheckoutAction => ({ type: 'SET_CHARGE_ID', chargeId });
export const actionSetIsApplePayPromoAutoApplied = (isApplePayPromoAutoApplied: boolean): CheckoutAction => ({
  type: 'SET_IS_APPLE_PAY_PROMO_AUTO_APPLIED',
  isApplePayPromoAutoApplied,
});
export const actionShouldRemoveApplePayPromo = (shouldRemoveApplePayPromo: boolean): CheckoutAction => ({
  type: 'SET_SHOULD_REMOVE_APPLE_PAY_PROMO',
  shouldRemoveApplePayPromo,
});
export const actionSetCheckoutError = (error: boolean): CheckoutAction => ({
  type: 'SET_CHECKOUT_ERROR',
  error,
});
export const actionResetCheckout = (): CheckoutAction => ({ type: 'RESET_CHECKOUT' });
export const setPaymentTokens = (paymentTokens: PaymentToken[]): CheckoutAction => ({
  type: 'SET_PAYMENT_TOKENS',
  paymentTokens: sortPaymentTokens(paymentTokens),
});
