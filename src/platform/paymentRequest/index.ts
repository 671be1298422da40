import type { CreatePaymentRequest } from './types';

/** Only Apple Pay is supported, so there is no payment sheet here. */
export const createPaymentRequest: CreatePaymentRequest = () => ({
  state: 'closed',
  canMakePayment: async () => false,
  show: async () => {
    throw new Error('There is no payment sheet');
  },
  complete: async () => undefined,
  abort: async () => undefined,
});
