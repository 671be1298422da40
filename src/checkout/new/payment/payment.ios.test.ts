import type { CheckoutResponse } from '@/checkout/services/order';

import { getPaymentMethods } from './PaymentMethodSelection';

test('an iPhone offers Apple Pay too, in the order of the platform', () => {
  const codes = ['KlarnaPayLater', 'ApplePay', 'Giftcard', 'PayPalExp'];
  const paymentMethods = { customerAccounts: codes.map(code => ({ code })) };
  const offered = getPaymentMethods({ paymentMethods } as CheckoutResponse);
  expect(offered).toEqual(['CreditCard', 'KlarnaPayLater', 'ApplePay', 'PayPal']);
});
