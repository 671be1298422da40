import { makeApplePayRequest } from '@/checkout/services/applePay/makeApplePayRequest';
import {
  getPaymentDetails,
  postAndVerifyPaymentInstrument,
  postSavedCard,
  putPaymentDetailsToInstrument,
} from '@/checkout/services/instruments';
import type { CheckoutResponse } from '@/checkout/services/order';
import { payOrder } from '@/checkout/services/payments/payOrder';
import type { PaymentResult } from '@/checkout/services/payments/payOrder';

import type { CheckoutStoreState, SelectedPaymentMethod } from './state';

type Choices = {
  order: CheckoutResponse;
  selected: SelectedPaymentMethod;
  userId: number;
  /** Where the confirmation is sent. */
  email: string;
  billingEmail: string;
} & Pick<CheckoutStoreState, 'selectedCardCVV' | 'shouldSaveCreditCard'>;

/** Attaches the chosen payment method to the order's payment intent. */
async function registerInstrument({ selected, ...choices }: Choices): Promise<void> {
  const details = getPaymentDetails(choices);
  if (selected.method === 'CreditCard') {
    await putPaymentDetailsToInstrument({
      ...details,
      instrumentId: selected.instrument.id,
      createToken: choices.shouldSaveCreditCard,
    });
  } else if (selected.method === 'CreditCardEnding') {
    await postSavedCard(details, selected.paymentToken, choices.selectedCardCVV);
  } else {
    await postAndVerifyPaymentInstrument({ ...details, paymentMethodCode: selected.method });
  }
}

/** Pays the order with the chosen method. */
export function pay(choices: Choices): Promise<PaymentResult> {
  const { order, selected, userId, email } = choices;
  if (selected.method === 'ApplePay') return makeApplePayRequest(choices);
  return payOrder({
    order,
    keepId: selected.method === 'CreditCard' ? selected.instrument.id : undefined,
    caller: 'NewCheckout',
    async attach() {
      await registerInstrument(choices);
      return { order, userId, email, paidWith: selected };
    },
  });
}
