import { settings } from '@/platform/settings';
import { crashReporter } from '@/testing/platform/crashReporter';

import {
  addMessageEventListenerJS,
  getCCFormValidity,
  getPostPaymentInstrumentResults,
  makePaymentGatewayUrl,
  postCompletedFormJS,
  readCardPageMessage,
} from './cardPageProtocol';

const gateway = new URL(settings.PAYMENT_GATEWAY_URL);

/** The window of the card page, as far as the app's scripts reach into it. */
function openPage() {
  const toApp: string[] = [];
  const page = Object.assign(new EventTarget(), {
    ReactNativeWebView: { postMessage: (data: string) => toApp.push(data) },
    postMessage: jest.fn(),
  });
  return {
    page,
    toApp,
    run: (script: string) => new Function('window', 'URL', script)(page, URL),
    hear: (data: unknown, origin = gateway.origin) =>
      page.dispatchEvent(Object.assign(new Event('message'), { data, origin })),
  };
}

test('the app hears what the page tells itself, once, and nothing that others say to it', () => {
  const { run, hear, toApp } = openPage();
  run(addMessageEventListenerJS);
  run(addMessageEventListenerJS);
  hear({ operation: 'resize' });
  hear({ source: 'payment-gateway', operation: 'add-creditCard-instrument' }, 'https://ads.example');
  expect(toApp).toEqual(['{"operation":"resize"}']);
});

test('only the page of the gateway is asked to add the card', () => {
  const { run, page } = openPage();
  run(postCompletedFormJS);
  const [message, receiver] = page.postMessage.mock.lastCall!;
  expect(message).toEqual({ action: 'add-creditCard-instrument' });
  expect(new URL(receiver).origin).toBe(gateway.origin);
});

test('an id can not add to the address of the page', () => {
  const { searchParams } = new URL(makePaymentGatewayUrl('a&staticName=other#'));
  expect(Object.fromEntries(searchParams)).toEqual({
    paymentIntentId: 'a&staticName=other#',
    staticName: 'mirelka',
    folderName: 'pg06',
    locale: 'en-US',
  });
});

test.each([
  ['the page', `${gateway}?paymentIntentId=1`, '{"source":"x"}', { source: 'x' }],
  ['its origin, as some phones name the sender', gateway.origin, '{"source":"x"}', { source: 'x' }],
  ['a frame of others', 'https://ads.example/', '{"source":"x"}', undefined],
  ['a longer host', `${gateway.origin}.ads.example/`, '{"source":"x"}', undefined],
  ['a page without an address', 'about:blank', '{"source":"x"}', undefined],
  ['the page, but no record', gateway.href, 'undefined', undefined],
  ['the page, but a text', gateway.href, '"x"', undefined],
])('a message from %s', (_, url, data, message) =>
  expect(readCardPageMessage({ url, data })).toEqual(message),
);

const read = (message: object) => readCardPageMessage({ url: gateway.href, data: JSON.stringify(message) })!;

test.each([
  [{ isFormValid: true }, { shouldValidateCC: true, isFormValid: true }],
  [{ isFormValid: false }, { shouldValidateCC: true, isFormValid: false }],
  [{ isFormValid: 'yes' }, { shouldValidateCC: false, isFormValid: false }],
  [{}, { shouldValidateCC: false, isFormValid: false }],
])('%j tells of the form: %j', (message, validity) =>
  expect(getCCFormValidity(read(message))).toEqual(validity),
);

const added = (payload: object, operation = 'add-creditCard-instrument') => ({
  source: 'payment-gateway',
  operation,
  payload: {
    info: { status: 1 },
    data: { paymentData: '{"createdAt":"/v1/intents/i/instruments/card-1"}' },
    ...payload,
  },
});

test.each([
  ['a card that was added', added({}), 'card-1'],
  ['a card that was refused', added({ info: { status: 0 } }), ''],
  ['a failure in words', added({ info: 'Declined' }), ''],
  ['a result without data', added({ data: undefined }), ''],
  ['another operation', added({}, 'validation'), ''],
])('%s', (_, message, instrumentId) =>
  expect(getPostPaymentInstrumentResults(read(message))).toEqual({
    success: instrumentId !== '',
    instrumentId,
  }),
);

test('a result that can not be read is reported without a word of the card', () => {
  const message = read(added({ data: { paymentData: '4111111111111111' } }));
  expect(getPostPaymentInstrumentResults(message).success).toBe(false);
  const [{ error, section }] = crashReporter.notify.mock.lastCall!;
  expect(section.customMessage).toBe('getPostPaymentInstrumentResults');
  expect(`${error}${JSON.stringify(section)}`).not.toContain('4111');
});
