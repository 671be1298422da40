import type { PaymentInstrument } from '@/checkout/services/instruments';
import type { CheckoutResponse } from '@/checkout/services/order';
import type { PurchaseContext } from '@/checkout/services/purchaseEvents';

/** The steps of the classic checkout. */
export type ClassicCheckoutParams = {
  DomesticCheckoutFormScreen: undefined;
  CNCheckoutFormScreen: undefined;
  ApplyPromoCodeScreen: undefined;
  ShippingOptionsScreen: undefined;
  CNReviewOrderScreen: undefined;
  ReviewOrderScreen: undefined;
  OrderConfirmationScreen: {
    /** Where the purchase began. */
    checkoutContext: PurchaseContext;
    /** These come with an order that was placed without going through the steps. */
    patchedCheckout?: CheckoutResponse;
    email?: string;
    paymentInstrument?: Partial<PaymentInstrument>;
  };
};
