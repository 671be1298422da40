/** The pages of the one-page checkout. */
export type NewCheckoutParams = {
  CheckoutRootScreen: undefined;
  ShippingAddressScreen: undefined;
  AddressFormScreen: {
    type: 'Shipping' | 'Billing';
    /** There is no list of addresses to go back to. */
    isGuestOrFirstAddress?: boolean;
    isNewAddress?: boolean;
  };
  DeliveryMethodScreen: undefined;
  PaymentDetailsScreen: undefined;
  AddNewCardScreen: undefined;
  NewApplyPromoCodeScreen: undefined;
  ViewBagScreen: undefined;
  NewOrderConfirmationScreen: undefined;
};
