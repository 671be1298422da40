import { getStringFlagValue } from '@/featureFlags/flags';
import { createPaymentRequest } from '@/platform/paymentRequest';

import { logPaymentInfo } from '../analytics';
import { getPaymentDetails, postAndVerifyPaymentInstrument } from '../instruments';
import { getShippingFromPatchedCheckout } from '../order';
import type { CheckoutResponse } from '../order';
import { putPromoCode } from '../orderRequests';
import type { PaymentResult } from '../payments/payOrder';
import { payThroughSheet } from './payThroughSheet';
import { getDetailsData, getMethodData } from './sheetDetails';

/**
 * Applies the promo code that is reserved for Apple Pay orders, if there is one. Returns the changed parts of the
 * order, or false.
 */
export async function applyApplePayPromoIfActive(orderId: number) {
  const code = getStringFlagValue('applePayAutoPromoCode');
  return code !== '' && putPromoCode(orderId, code).catch(() => false as const);
}

type ApplePayOrder = {
  order: CheckoutResponse;
  userId: number;
  /** Receives the e-mails about the order. */
  email: string;
  billingEmail: string;
};

/** Pays an existing order. The automatic promo code may change its total. */
export async function makeApplePayRequest({
  order: given,
  userId,
  email,
  billingEmail,
}: ApplePayOrder): Promise<PaymentResult> {
  const hasPromoCode = !!given.checkoutOrder.promocode;
  const order = { ...given, ...(!hasPromoCode && (await applyApplePayPromoIfActive(given.id))) };
  logPaymentInfo(order, 'ApplePay');

  const details = getDetailsData(order, { shippingOption: getShippingFromPatchedCheckout(order) });
  const sheet = createPaymentRequest({ method: getMethodData(), details });
  return payThroughSheet(sheet, {
    order,
    caller: 'makeApplePayRequest',
    async attach({ paymentData }) {
      const instrument = await postAndVerifyPaymentInstrument({
        paymentMethodCode: 'ApplePay',
        ...getPaymentDetails({ order, userId, billingEmail }),
        token: paymentData,
      });
      return { order, userId, email, paidWith: { method: 'ApplePay', instrument } };
    },
  });
}
