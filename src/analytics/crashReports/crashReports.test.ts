import { sendCall } from '@/api/client';
import { CancelledError } from '@/platform/http';
import { crashReporter } from '@/testing/platform/crashReporter';
import { stubPlatform } from '@/testing/stubPlatform';

import { shouldSendError } from './Bugsnag';
import { bugsnagHandleError } from './bugsnagHandleError';
import { setCrashReportContext } from './context';

const onAuthorizationDenied = jest.fn();
const context = {
  getBagId: () => 'bag-1',
  getCurrentRouteName: () => 'CartScreen',
  getPublicIp: () => null,
  getIsNewCheckout: () => true,
  onAuthorizationDenied,
};

beforeEach(() => {
  jest.clearAllMocks();
  setCrashReportContext(context);
});

const reports = () => crashReporter.notify.mock.calls.map(([{ section }]) => section);

/** The failure of a real request to a platform that answers like this. */
async function fail({
  status = 400,
  body = {},
  sent = {},
}: { status?: number; body?: object; sent?: object } = {}) {
  stubPlatform(() => ({ status, body }));
  const failure = await sendCall({ name: 'x', method: 'POST', path: '/x', body: sent }).catch(error => error);
  jest.clearAllMocks();
  return failure;
}

test('a report says where the app stood and what failed, in this order', () => {
  const error = new Error(
    JSON.stringify({
      customMessage: 'postChargeCheckout-Alipay',
      developerMessage: 'Error charging',
      orderId: 77,
    }),
  );
  const extraData = {
    webViewErrorType: 'HTTP Error',
    code: 404,
    seen: true,
    none: null,
    customMessage: 'mine',
  };
  expect(bugsnagHandleError({ error, customMessage: 'pay', extraData })).toBe(error);

  expect(Object.entries(reports()[0])).toEqual([
    ['customMessage', 'postChargeCheckout-Alipay'],
    ['locale', 'en'],
    ['catalogRegion', 'US'],
    ['bagId', 'bag-1'],
    ['currentRouteName', 'CartScreen'],
    ['ipAddress', 'null'],
    ['isNewCheckout', 'true'],
    ['webViewErrorType', 'HTTP Error'],
    ['code', '404'],
    ['seen', true],
    ['none', 'null'],
    ['orderId', 77],
    ['requestURL', 'No requestURL available'],
    ['requestData', 'No requestData available'],
    ['errorMessage', 'No errorMessage available'],
    ['errorCode', 'No errorCode available'],
    ['parsedError', expect.stringContaining('"developerMessage":"Error charging"')],
  ]);
});

test('a failed request is told with what was sent', async () => {
  const error = await fail({ body: { errors: [{ code: 9, message: 'Sold out' }] }, sent: { productId: 4 } });
  bugsnagHandleError({ error, customMessage: 'postBagItem' });
  expect(reports()[0]).toMatchObject({
    errorMessage: 'Sold out',
    errorCode: 9,
    requestData: '{"productId":4}',
  });
  expect(JSON.parse(reports()[0].parsedError).response.data.errors).toHaveLength(1);
});

test.each([
  ['the sign-in call', 'postRegisteredToken', {}, {}],
  ['a new password', 'postNewPassword', { newPassword: 'hunter2' }, {}],
  ['a security code', 'postInstrument', { data: { cardCvv: '123' } }, {}],
  ['a sensitive answer among the extra data', 'x', {}, { data: { oldPassword: 'hunter2' } }],
])('a report of %s holds no data at all', async (_, customMessage, sent, data) => {
  const error = await fail({ sent });
  bugsnagHandleError({ error, customMessage, extraData: { answer: data, status: 200 } });
  expect(reports()[0]).toMatchObject({
    customMessage,
    requestData: '',
    parsedError: '',
    answer: '',
    status: '',
  });
  expect(reports()[0].errorMessage).toBe('No errorMessage found');
});

const DENIED = { errors: [{ code: 1, message: 'Authorization has been denied for this request.' }] };

test.each([
  ['says so', { body: DENIED }],
  ['has the status for it', { status: 401 }],
])('a refused token is dealt with where the answer %s', async (_, answer) => {
  bugsnagHandleError({ error: await fail(answer) });
  expect(onAuthorizationDenied).toHaveBeenCalledTimes(1);
  expect(reports()[0].bagId).toBe('bag-1');
});

test('a cancelled request and a rejected login are no faults', async () => {
  const cancelled = new CancelledError();
  const rejected = await fail({ body: { errors: [{ code: 1, message: 'INVALID Username or password' }] } });
  expect(bugsnagHandleError({ error: cancelled })).toBe(cancelled);
  expect(bugsnagHandleError({ error: rejected })).toBe(rejected);
  expect(reports()).toHaveLength(0);
});

test('a report is made whatever can’t be learned', () => {
  const refuse = () => {
    throw new Error('Not now');
  };
  setCrashReportContext({ ...context, getBagId: refuse, getCurrentRouteName: refuse });
  const itself: Record<string, unknown> = {};
  itself.itself = itself;
  bugsnagHandleError({ error: undefined, extraData: { itself } });
  expect(reports()[0]).toMatchObject({ bagId: '', currentRouteName: '', itself: '' });
});

test('lost connections and time-outs are not sent', () => {
  const messages = ['Network Error', 'timeout of 60000ms exceeded', 'Network Error at login', 'timeout'];
  expect(messages.filter(shouldSendError)).toEqual(['Network Error at login', 'timeout']);
});
