import { getStringFlagValue } from '@/featureFlags/flags';
import { createPaymentRequest } from '@/platform/paymentRequest';

import { logPaymentInfo } from '../analytics';
import { getShippingFromPatchedCheckout } from '../order';
import type { CheckoutResponse } from '../order';
import { applyAutomaticCode } from '../orderRequests';
import type { PaymentResult } from '../payments/payOrder';
import { attachApplePay, payThroughSheet } from './payThroughSheet';
import type { ApplePayOrder } from './payThroughSheet';
import { getDetailsData, getMethodData } from './sheetDetails';

/** The order with the promo code that is reserved for Apple Pay, if there is one. */
export async function applyApplePayPromoIfActive(order: CheckoutResponse): Promise<CheckoutResponse> {
  const code = getStringFlagValue('applePayAutoPromoCode');
  return code === '' ? order : applyAutomaticCode(order, code).catch(() => order);
}

/** Pays an existing order. The automatic promo code may change its total. */
export async function makeApplePayRequest({ order: given, ...payer }: ApplePayOrder): Promise<PaymentResult> {
  const order = given.checkoutOrder.promocode ? given : await applyApplePayPromoIfActive(given);
  logPaymentInfo(order, 'ApplePay');

  const details = getDetailsData(order, { shippingOption: getShippingFromPatchedCheckout(order) });
  const sheet = createPaymentRequest({ method: getMethodData(), details });
  return payThroughSheet(sheet, {
    order,
    caller: 'makeApplePayRequest',
    attach: ({ paymentData }) => attachApplePay({ order, ...payer }, paymentData),
  });
}
