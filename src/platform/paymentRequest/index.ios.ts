import { NativeEventEmitter, TurboModuleRegistry } from 'react-native';
import type { TurboModule } from 'react-native';

import { SheetClosedError } from './SheetClosedError';
import type {
  AuthorizedPayment,
  CreatePaymentRequest,
  PaymentContact,
  PaymentDetails,
  PaymentRequest,
  PaymentRequestOptions,
} from './types';

/**
 * The native half of @rnw-community/react-native-payments. Its JavaScript isn't used: it breaks on the version of
 * @rnw-community/shared that can be had, keeps the names of the contacts to itself, and loses what the shopper changes
 * while an earlier change is being answered.
 */
interface Payments extends TurboModule {
  canMakePayments(method: string): Promise<boolean>;
  show(requestId: string, method: string, details: object): Promise<string>;
  complete(result: string): Promise<void>;
  abort(): Promise<void>;
  setActiveEvents(requestId: string, events: string[]): Promise<void>;
  updatePaymentDetails(update: object, displayItems: object[], shippingOptions: object[]): Promise<void>;
  addListener(event: string): void;
  removeListeners(count: number): void;
}

const NETWORKS: Record<string, string> = {
  amex: 'PKPaymentNetworkAmex',
  discover: 'PKPaymentNetworkDiscover',
  mastercard: 'PKPaymentNetworkMasterCard',
  visa: 'PKPaymentNetworkVisa',
};

const CONTACT_FIELDS = {
  requiredBillingContactFields: ['PKContactFieldName', 'PKContactFieldPostalAddress'],
  requiredShippingContactFields: [
    'PKContactFieldEmailAddress',
    'PKContactFieldName',
    'PKContactFieldPhoneNumber',
    'PKContactFieldPostalAddress',
  ],
};

const describeMethod = ({ method, requestsContact }: PaymentRequestOptions) =>
  JSON.stringify({
    ...method,
    supportedNetworks: method.supportedNetworks.map(network => NETWORKS[network]),
    merchantCapabilities: [
      'PKMerchantCapability3DS',
      'PKMerchantCapabilityCredit',
      'PKMerchantCapabilityDebit',
    ],
    ...(requestsContact && CONTACT_FIELDS),
  });

/** The sheet always preselects the first option. */
const withSelectedFirst = ({ shippingOptions, ...details }: PaymentDetails): PaymentDetails => ({
  ...details,
  shippingOptions: [...shippingOptions].sort((a, b) => Number(!!b.selected) - Number(!!a.selected)),
});

type Address = { address2: string; address3: string; postalCode: string; countryCode: string };
type Change = { requestId: string; eventId: number; shippingAddress: Address; shippingOption: string };

type NativeContact = Omit<PaymentContact, 'phoneNumber'> & { phoneNumber: { stringValue: string } };
type NativePayment = {
  token: { paymentData: string };
  shippingContact?: NativeContact;
  billingContact?: NativeContact;
};

function readPayment(text: string): AuthorizedPayment {
  const { token, shippingContact, billingContact } = JSON.parse(text) as NativePayment;
  return {
    // Missing on simulators.
    paymentData: token.paymentData ? JSON.parse(token.paymentData) : undefined,
    shippingContact: { ...shippingContact, phoneNumber: shippingContact?.phoneNumber.stringValue },
    billingContact,
  } as AuthorizedPayment;
}

const CLOSED_BY_SHOPPER = 'payment_error';

export const createPaymentRequest: CreatePaymentRequest = options => {
  const payments = TurboModuleRegistry.getEnforcing<Payments>('Payments');
  const { onShippingAddressChange, onShippingOptionChange } = options;
  const requestId = options.details.id;
  const method = describeMethod(options);
  let shown = withSelectedFirst(options.details);
  let state: PaymentRequest['state'] = 'created';
  let stopShowing = (_: Error) => undefined as void;
  let subscriptions: { remove(): void }[] = [];

  const close = () => {
    state = 'closed';
    subscriptions.forEach(subscription => subscription.remove());
    subscriptions = [];
  };

  /** Answers a change that the shopper makes in the sheet. The sheet blocks until every change has been answered. */
  const listen = (
    eventName: string,
    getDetails: (change: Change) => Promise<PaymentDetails | undefined> | undefined,
  ) =>
    new NativeEventEmitter(payments).addListener(eventName, async event => {
      const change = event as Change;
      if (change.requestId !== requestId) return;
      const details = await getDetails(change)?.catch(() => undefined);
      if (details) shown = withSelectedFirst(details);
      const { total, displayItems, shippingOptions } = shown;
      const update = { requestId, eventName, eventId: change.eventId, total };
      // Rejects for a change that a later one has replaced, which needs no answer.
      await payments.updatePaymentDetails(update, displayItems, shippingOptions).catch(() => undefined);
    });

  const startListening = async () => {
    subscriptions = [
      listen('shippingaddresschange', ({ shippingAddress }) => {
        const { address2: city, address3: region, postalCode, countryCode: country } = shippingAddress;
        return onShippingAddressChange?.({ city, region, postalCode, country });
      }),
      listen('shippingoptionchange', ({ shippingOption }) => onShippingOptionChange?.(shippingOption)),
    ];
    await payments.setActiveEvents(requestId, ['shippingaddresschange', 'shippingoptionchange']);
  };

  return {
    get state() {
      return state;
    },
    canMakePayment: () => payments.canMakePayments(method),
    async show() {
      state = 'interactive';
      await startListening();
      try {
        const payment = await new Promise<string>((resolve, reject) => {
          stopShowing = reject;
          payments.show(requestId, method, shown).then(resolve, reject);
        });
        return readPayment(payment);
      } catch (error) {
        close();
        throw (error as { code?: string }).code === CLOSED_BY_SHOPPER ? new SheetClosedError() : error;
      }
    },
    async complete(result) {
      if (state !== 'interactive') return;
      close();
      await payments.complete(result).catch(() => undefined);
    },
    async abort() {
      if (state !== 'interactive') return;
      close();
      await payments.abort().catch(() => undefined);
      stopShowing(new SheetClosedError());
    },
  };
};
