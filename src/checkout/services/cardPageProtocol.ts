import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { flag, maybe, number, readShape, record, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';
import { settings } from '@/platform/settings';

import { getInstrumentId } from './instruments';
import { readAddress } from './redirectPage';

/**
 * The messages between the app and the payment gateway's card form. The form attaches the card to the order's payment
 * intent itself, and reports only the id of the new payment instrument.
 */

export const CCWebViewOperations = {
  ADD_CC_INSTRUMENT: 'add-creditCard-instrument',
  RESIZE: 'resize',
  VALIDATION: 'validation',
} as const;

export const PAYMENT_GATEWAY_SOURCE = 'payment-gateway';

const gatewayRoot = settings.PAYMENT_GATEWAY_URL;
const gatewayOrigin = readAddress(gatewayRoot).origin;

/** The page's language is always English. */
export const makePaymentGatewayUrl = (paymentIntentId: string): string =>
  `${gatewayRoot}?paymentIntentId=${encodeURIComponent(paymentIntentId)}` +
  '&staticName=mirelka&folderName=pg06&locale=en-US';

/**
 * Forwards the page's own messages to the app. Phones run this twice for some page loads, so it installs its listener
 * only once.
 */
export const addMessageEventListenerJS = `
if (!window.isHeardByApp) {
  window.isHeardByApp = true;
  window.addEventListener('message', function (event) {
    if (event.origin !== new URL(${JSON.stringify(gatewayRoot)}).origin) return;
    window.ReactNativeWebView.postMessage(JSON.stringify(event.data));
  });
}
true;`;

/** Asks the page to add the card. */
export const postCompletedFormJS = `
window.postMessage(
  ${JSON.stringify({ action: CCWebViewOperations.ADD_CC_INSTRUMENT })},
  ${JSON.stringify(gatewayRoot)}
);
true;`;

const messageShape = record({
  source: maybe(text),
  operation: maybe(text),
  isFormValid: maybe(flag),
  payload: maybe(
    record({
      /** A record for a success; failures have a text here, which reads as undefined. */
      info: maybe(record({ status: maybe(number) })),
      data: maybe(record({ paymentData: maybe(text), height: maybe(number) })),
    }),
  ),
});
export type CCMessageData = ValueOf<typeof messageShape>;

/** A message as the web view hands it over, with the address of the frame that has sent it. */
export function readCardPageMessage({ data, url }: { data: string; url: string }): CCMessageData | undefined {
  const { origin } = readAddress(url);
  if (!origin || origin !== gatewayOrigin) return undefined;
  try {
    const message = readShape(messageShape, JSON.parse(data));
    return 'value' in message ? message.value : undefined;
  } catch {
    return undefined;
  }
}

export const isMessageFromPaymentGateway = ({ source }: CCMessageData): boolean =>
  source === PAYMENT_GATEWAY_SOURCE;

export const getCCFormValidity = ({ isFormValid }: CCMessageData) => ({
  shouldValidateCC: isFormValid !== undefined,
  isFormValid: isFormValid === true,
});

const FAILURE = { success: false, instrumentId: '' };

/** Whether the message says that the card was added, and as what. */
export function getPostPaymentInstrumentResults({ operation, payload }: CCMessageData) {
  const paymentData = payload?.data?.paymentData;
  const isAdded = operation === CCWebViewOperations.ADD_CC_INSTRUMENT && payload?.info?.status === 1;
  if (!isAdded || !paymentData) return FAILURE;
  try {
    return { success: true, instrumentId: getInstrumentId(JSON.parse(paymentData).createdAt) };
  } catch {
    // The original error is not reported: its message could contain card data.
    const error = new Error('The card page has told no place of the new instrument');
    bugsnagHandleError({ error, customMessage: 'getPostPaymentInstrumentResults' });
    return FAILURE;
  }
}
