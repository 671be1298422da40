import type { CreatePaymentRequest } from './types';

/** Only iPhones have a sheet that the shop takes part in. */
export const createPaymentRequest: CreatePaymentRequest = () => ({
  state: 'closed',
  canMakePayment: async () => false,
  show: async () => {
    throw new Error('There is no payment sheet');
  },
  complete: async () => undefined,
  abort: async () => undefined,
});
