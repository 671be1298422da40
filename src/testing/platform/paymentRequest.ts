import { SheetClosedError } from '@/platform/paymentRequest/SheetClosedError';
import type {
  AuthorizedPayment,
  CreatePaymentRequest,
  PaymentDetails,
  PaymentRequest,
  PaymentRequestOptions,
  SheetAddress,
} from '@/platform/paymentRequest/types';

type Sheet = Pick<PaymentRequestOptions, 'onShippingAddressChange' | 'onShippingOptionChange'> & {
  details: PaymentDetails;
  pay(payment: AuthorizedPayment): void;
  close(): void;
};

/** The phone's payment sheet. A test is the shopper in front of it. */
export const paymentSheet = {
  canPay: true,
  /** As the shopper sees it; none while it isn't there. */
  shown: undefined as Sheet | undefined,
  /** What the last sheet ended with. */
  end: undefined as 'success' | 'fail' | 'aborted' | undefined,

  async changeAddress(address: SheetAddress) {
    const sheet = paymentSheet.shown!;
    const details = await sheet.onShippingAddressChange?.(address).catch(() => undefined);
    if (details) sheet.details = details;
  },
  async chooseOption(id: string) {
    const sheet = paymentSheet.shown!;
    const details = await sheet.onShippingOptionChange?.(id).catch(() => undefined);
    if (details) sheet.details = details;
  },
};

export const createPaymentRequest: CreatePaymentRequest = ({ details, ...options }) => {
  let state: PaymentRequest['state'] = 'created';
  let close = () => undefined as void;

  const endWith = async (end: typeof paymentSheet.end) => {
    if (state !== 'interactive') return;
    state = 'closed';
    close();
    Object.assign(paymentSheet, { shown: undefined, end });
  };
  return {
    get state() {
      return state;
    },
    canMakePayment: async () => paymentSheet.canPay,
    show: () =>
      new Promise((pay, reject) => {
        state = 'interactive';
        close = () => reject(new SheetClosedError());
        paymentSheet.shown = { ...options, details, pay, close: () => void endWith('aborted') };
      }),
    complete: endWith,
    abort: () => endWith('aborted'),
  };
};
