import type { PaymentInstrument } from '@/checkout/services/instruments';
import { getShippingFromPatchedCheckout } from '@/checkout/services/order';
import type {
  CheckoutCharge,
  CheckoutResponse,
  PaymentToken,
  ShippingOption,
} from '@/checkout/services/order';
import type { PatchAddress } from '@/checkout/services/orderRequests';
import type { AccountMethod } from '@/checkout/services/paymentMethods';
import type { PurchaseContext } from '@/checkout/services/purchaseEvents';
import type { Payment } from '@/checkout/services/payments/keptPayments';
import type { SavedAddress } from '@/types/checkout';

/** A saved card, a card that was just typed, or a wallet. */
export type SelectedPaymentMethod =
  | { method: 'CreditCardEnding'; paymentToken: PaymentToken }
  | { method: 'CreditCard'; instrument: PaymentInstrument }
  | { method: AccountMethod };

export const isCreditCardPaymentToken = (
  selected: SelectedPaymentMethod | undefined,
): selected is Extract<SelectedPaymentMethod, { method: 'CreditCardEnding' }> =>
  selected?.method === 'CreditCardEnding';

/**
 * "fatal": the order could not be created. "patch": the platform's order lacks the latest choices. "fetchCharges": the
 * outcome of the payment could not be read.
 */
type CheckoutError = 'fatal' | 'patch' | 'fetchCharges';

export type CheckoutStoreState = {
  /** The order as the platform answered last. */
  checkoutData?: CheckoutResponse;
  /** Of the account, the newest first. */
  userAddresses: SavedAddress[];
  /** The card used last comes first. */
  userPaymentTokens: PaymentToken[];
  /** Typed for a saved card that needs it. Kept in memory only, until the order is placed. */
  selectedCardCVV: string;
  /** Its e-mail address receives the confirmation. */
  shippingAddress?: PatchAddress;
  /** Counts only while `useShippingAddressForBilling` is off. */
  billingAddress?: PatchAddress;
  useShippingAddressForBilling: boolean;
  shippingOption?: ShippingOption;
  selectedPaymentMethod?: SelectedPaymentMethod;
  newlyAddedCreditCard?: PaymentInstrument;
  shouldSaveCreditCard: boolean;
  /** The order is being created. */
  isInitializing: boolean;
  /** The order is being changed or paid. */
  isLoading: boolean;
  isPromoCodeProcessing: boolean;
  flashBannerProps: { visible: boolean; text: string };
  /** The page of a payment provider is open, for `charge`. */
  paymentWebViewIsVisible: boolean;
  charge?: CheckoutCharge;
  error?: CheckoutError;
  /** Where the purchase began. */
  checkoutContext: PurchaseContext;
};

export const INITIAL_CHECKOUT_STATE: CheckoutStoreState = {
  checkoutData: undefined,
  userAddresses: [],
  userPaymentTokens: [],
  selectedCardCVV: '',
  shippingAddress: undefined,
  billingAddress: undefined,
  useShippingAddressForBilling: true,
  shippingOption: undefined,
  selectedPaymentMethod: undefined,
  newlyAddedCreditCard: undefined,
  shouldSaveCreditCard: false,
  isInitializing: false,
  isLoading: false,
  isPromoCodeProcessing: false,
  flashBannerProps: { visible: false, text: '' },
  paymentWebViewIsVisible: false,
  charge: undefined,
  error: undefined,
  checkoutContext: 'Checkout',
};

/** The state in which the confirmation shows a paid order, whatever the checkout before it was doing. */
export const toPaidState = ({ order, email, paidWith }: Payment) => ({
  checkoutData: order,
  shippingOption: getShippingFromPatchedCheckout(order),
  shippingAddress: { ...order.checkoutOrder.shippingAddress, email },
  selectedPaymentMethod: paidWith as SelectedPaymentMethod,
  isInitializing: false,
  isLoading: false,
  isPromoCodeProcessing: false,
  error: undefined,
});

/** Exactly one is called, or none when the shopper has cancelled the payment, or has been told something else. */
type Outcomes = {
  onSuccess: () => void;
  /** Gets the reason, unless the payment method is to blame. */
  onError: (reason?: string) => void;
};

type Beginning = {
  bagId: string;
  userId: number;
  /** Only of a member. */
  email?: string;
  /** Called when an earlier payment turns out to have succeeded, which is why there is no order to change. */
  onPaidBefore?: () => void;
};

export type CheckoutActions = {
  setError: (error?: CheckoutError) => void;
  setShippingAddress: (address?: PatchAddress) => void;
  setBillingAddress: (address?: PatchAddress) => void;
  setShippingOption: (option?: ShippingOption) => void;
  setSelectedPaymentMethod: (method?: SelectedPaymentMethod) => void;
  setNewlyAddedCreditCard: (instrument?: PaymentInstrument) => void;
  setShouldSaveCreditCard: (shouldSave: boolean) => void;
  setSelectedCardCVV: (code: string) => void;
  showFlashBanner: (text: string) => void;
  hideFlashBanner: () => void;
  setIsPromoCodeProcessing: (isProcessing: boolean) => void;
  setIsLoading: (isLoading: boolean) => void;
  setCheckoutData: (checkoutData: CheckoutResponse) => void;
  setPaymentWebViewIsVisible: (isVisible: boolean) => void;

  setUseShippingAddressForBilling: (isSame: boolean) => void;
  onPaymentTokenDelete: (tokenId: string) => void;
  onAddressDelete: (addressId: string) => void;
  initialize: (beginning: Beginning) => Promise<void>;
  patchCheckout: (isLoggedIn: boolean) => Promise<void>;
  /** Applies a promo code. It throws when the platform rejects it. */
  applyPromoCode: (code: string) => Promise<void>;
  removePromoCode: () => Promise<void>;
  autoApplyOrRemovePromoCode: () => Promise<void>;
  refetchAddresses: (userId: number) => Promise<void>;
  /**
   * Makes the order anew with all choices. Returns true if the shopper is told that the bag has changed or that the order
   * costs more, or is thanked, because it has been paid.
   */
  resetCheckout: () => Promise<boolean>;
  /** For an order that was paid outside this checkout. */
  showPaidOrder: (payment: Payment, checkoutContext: PurchaseContext) => void;
  placeOrder: (placement: Outcomes & { userId: number; onWebViewRedirect: () => void }) => Promise<void>;
  verifyCheckoutChargeStatus: (outcomes: Outcomes & { isFinished?: boolean }) => Promise<void>;
};
