import { getStringFlagValue } from '@/featureFlags/flags';
import { createPaymentRequest } from '@/platform/paymentRequest';

import { logPaymentInfo } from '../analytics';
import { getShippingFromPatchedCheckout } from '../order';
import { putPromoCode } from '../orderRequests';
import type { PaymentResult } from '../payments/payOrder';
import { attachApplePay, payThroughSheet } from './payThroughSheet';
import type { ApplePayOrder } from './payThroughSheet';
import { getDetailsData, getMethodData } from './sheetDetails';

/**
 * Applies the promo code that is reserved for Apple Pay orders, if there is one. Returns the changed parts of the
 * order, or false.
 */
export async function applyApplePayPromoIfActive(orderId: number) {
  const code = getStringFlagValue('applePayAutoPromoCode');
  return code !== '' && putPromoCode(orderId, code).catch(() => false as const);
}

/** Pays an existing order. The automatic promo code may change its total. */
export async function makeApplePayRequest({ order: given, ...payer }: ApplePayOrder): Promise<PaymentResult> {
  const hasPromoCode = !!given.checkoutOrder.promocode;
  const order = { ...given, ...(!hasPromoCode && (await applyApplePayPromoIfActive(given.id))) };
  logPaymentInfo(order, 'ApplePay');

  const details = getDetailsData(order, { shippingOption: getShippingFromPatchedCheckout(order) });
  const sheet = createPaymentRequest({ method: getMethodData(), details });
  return payThroughSheet(sheet, {
    order,
    caller: 'makeApplePayRequest',
    attach: ({ paymentData }) => attachApplePay({ order, ...payer }, paymentData),
  });
}
