export type SheetLine = { label: string; amount: { currency: string; value: string } };
export type SheetOption = SheetLine & { id: string; selected?: boolean };

/** What the sheet shows. */
export type PaymentDetails = {
  id: string;
  displayItems: SheetLine[];
  total: SheetLine;
  shippingOptions: SheetOption[];
};

export type PaymentMethod = {
  merchantIdentifier: string;
  supportedNetworks: string[];
  countryCode: string;
  currencyCode: string;
};

/** The part of an address that the sheet reveals before the payment. Fields may be empty. */
export type SheetAddress = { city: string; region: string; postalCode: string; country: string };

export type PaymentContact = {
  name: { givenName: string; familyName: string };
  emailAddress: string;
  phoneNumber: string;
  postalAddress: { street: string; city: string; state: string; postalCode: string; ISOCountryCode: string };
};

export type AuthorizedPayment = {
  /** Encrypted for the payment gateway. */
  paymentData: unknown;
  /** Both contacts are present only if `requestsContact` was set. */
  shippingContact: PaymentContact;
  billingContact: Pick<PaymentContact, 'name'>;
};

/** Returns the new content of the sheet, or nothing to keep it. The sheet waits for the result. */
type ChangeHandler<Choice> = (choice: Choice) => Promise<PaymentDetails | undefined>;

export type PaymentRequestOptions = {
  method: PaymentMethod;
  details: PaymentDetails;
  /** Asks for the shopper's address, e-mail, phone and name. */
  requestsContact?: boolean;
  onShippingAddressChange?: ChangeHandler<SheetAddress>;
  /** Gets the option's id. */
  onShippingOptionChange?: ChangeHandler<string>;
};

/** One payment through the phone's own sheet. Closing the sheet never fails. */
export type PaymentRequest = {
  /** "interactive" from `show` until `complete` or `abort`, also while an authorised payment is carried out. */
  readonly state: 'created' | 'interactive' | 'closed';
  canMakePayment(): Promise<boolean>;
  /** Waits for the shopper's authorisation. Fails with a `SheetClosedError` when the sheet is closed instead. */
  show(): Promise<AuthorizedPayment>;
  /** Tells the shopper how the payment ended, and closes the sheet. */
  complete(result: 'success' | 'fail'): Promise<void>;
  /** Closes the sheet in whatever state it is. */
  abort(): Promise<void>;
};

export type CreatePaymentRequest = (options: PaymentRequestOptions) => PaymentRequest;
