import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { getStringFlagValue } from '@/featureFlags/flags';
import { errorTexts } from '@/localization/texts/errorTexts';
import { createPaymentRequest } from '@/platform/paymentRequest';
import type { PaymentRequest } from '@/platform/paymentRequest/types';

import { logPaymentInfo } from '../analytics';
import { getPaymentDetails, postAndVerifyPaymentInstrument } from '../instruments';
import type { PaymentInstrument } from '../instruments';
import { getShippingFromPatchedCheckout } from '../order';
import type { CheckoutResponse } from '../order';
import { putPromoCode } from '../orderRequests';
import { chargeOrder } from '../unsettledPayments';
import { getDetailsData, getMethodData } from './sheetDetails';

type Failure = { error: unknown; typeOfReq: string; paymentRequest: PaymentRequest };

/**
 * Closes the sheet of a payment that has failed and gives the error to be thrown. Screens read its text: "Aborted"
 * when the shopper has closed the sheet.
 */
export async function handleApplePayError({ error, typeOfReq, paymentRequest }: Failure): Promise<unknown> {
  const text = String(error);
  if (text.includes('Abort')) return new Error('Aborted');
  if (text.includes(errorTexts.cannotMakeApplePay)) return error;
  await paymentRequest.abort();
  return text.includes(errorTexts.poBoxError)
    ? error
    : bugsnagHandleError({ error, customMessage: typeOfReq });
}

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

/** Pays an existing order. Returns it too, since the automatic promo code may have changed its total. */
export async function makeApplePayRequest({
  order: given,
  userId,
  email,
  billingEmail,
}: ApplePayOrder): Promise<{ order: CheckoutResponse; instrument: PaymentInstrument }> {
  const hasPromoCode = !!given.checkoutOrder.promocode;
  const order = { ...given, ...(!hasPromoCode && (await applyApplePayPromoIfActive(given.id))) };
  logPaymentInfo(order, 'ApplePay');

  const details = getDetailsData(order, { shippingOption: getShippingFromPatchedCheckout(order) });
  const paymentRequest = createPaymentRequest({ method: getMethodData(), details });
  try {
    if (!(await paymentRequest.canMakePayment())) throw new Error(errorTexts.cannotMakeApplePay);
    const { paymentData } = await paymentRequest.show();
    const instrument = await postAndVerifyPaymentInstrument({
      paymentMethodCode: 'ApplePay',
      ...getPaymentDetails({ order, userId, billingEmail }),
      token: paymentData,
    });
    const payment = { order, userId, email, paidWith: { method: 'ApplePay' } };
    const charge = await chargeOrder(payment, 'makeApplePayRequest').catch(async error => {
      await paymentRequest.complete('fail');
      throw error;
    });
    await paymentRequest.complete(charge.status === 'Completed' ? 'success' : 'fail');
    if (charge.status !== 'Completed') throw new Error('Apple Pay Failed');
    return { order, instrument };
  } catch (error) {
    throw await handleApplePayError({ error, typeOfReq: 'makeApplePayRequest', paymentRequest });
  }
}
