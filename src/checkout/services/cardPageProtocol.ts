import { bugsnagHandleError } from '@/analytics/crashReports/bugsnagHandleError';
import { flag, maybe, number, readShape, record, text } from '@/api/shapes';
import type { ValueOf } from '@/api/shapes';
import { settings } from '@/platform/settings';

import { getInstrumentId } from './instruments';
import { readAddress } from './redirectPage';

/**
 * A new card is typed into a page of the payment gateway. The page adds it to the order's payment intent by itself and
 * tells the app no more than the id under which it did.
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

/** Passes on what the page tells itself. It may run again in a page that has it: phones report some loads twice. */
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
      /** A text describes a failure. */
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
    // The parser's own message would quote what the page knows of the card.
    const error = new Error('The card page has told no place of the new instrument');
    bugsnagHandleError({ error, customMessage: 'getPostPaymentInstrumentResults' });
    return FAILURE;
  }
}
