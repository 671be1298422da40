import { HttpError } from '@/platform/http';

import { getObjection, parseError } from './parseError';
import { stripSensitiveData, stripSensitiveDataFromObject } from './stripSensitiveData';

const failWith = (status: number, data: unknown) => {
  const headers = { Authorization: 'Bearer abc', 'x-api-key': 'key', Accept: 'json' };
  const request = { url: '/commerce/v1/bags/1', headers, body: { quantity: 1 }, timeout: 1 };
  return new HttpError('Refused', request, { status, data, headers: {} });
};

test.each([
  ['form 1', { success: false, errorCode: 7, errorMessage: 'No stock' }, 'No stock', '7'],
  ['form 2', { status: 404, traceId: 'abc', errors: { id: ['?'] } }, '{"id":["?"]}', 'abc'],
  ['form 2 without a trace', { status: 404 }, undefined, '404'],
  ['form 3', { errors: [{ code: 10023, message: 'Empty' }] }, 'Empty', 10023],
  ['form 3, written for developers', { errors: [{ developerMessage: 'Null' }] }, 'Null', undefined],
  ['form 3 with another status', { status: 500, errors: [{ code: 1, message: 'Down' }] }, 'Down', 1],
  ['a page of a proxy', '<html>', 'No errorMessage found', 'No errorCode found'],
  ['nothing', undefined, 'No errorMessage found', 'No errorCode found'],
])('an error body of %s', (_form, body, errorMessage, errorCode) => {
  expect(parseError(failWith(400, body))).toMatchObject({ errorMessage, errorCode });
});

test.each([
  [{ success: false, errorCode: 7, errorMessage: 'No stock' }],
  [{ errors: [{ code: 7, message: 'No stock' }] }],
])('what the platform objects is found in %j', body => {
  expect(getObjection(failWith(400, body))?.message).toBe('No stock');
});

test('a parsed failure says what was asked, and opens nothing', () => {
  const text = JSON.stringify(parseError(failWith(400, {})));
  expect(text).toContain('/commerce/v1/bags/1');
  expect(text).not.toMatch(/Bearer|x-api-key/);
});

test('a failure of the app itself speaks through its JSON message', () => {
  const message = { customMessage: 'postChargeCheckout-PayPal', developerMessage: 'Error', orderId: 5 };
  expect(parseError(new Error(JSON.stringify(message)))).toMatchObject({ ...message, errorMessage: null });
  expect(parseError(new Error('plain'))).toBeUndefined();
  expect(parseError(undefined)).toBeUndefined();
});

test('sensitive data leaves texts and records at every depth', () => {
  expect(stripSensitiveData('my SeCrEt')).toBe('');
  const nested = JSON.stringify(JSON.stringify({ name: 'Robin', password: 'x1' }));
  expect(stripSensitiveData(nested)).not.toContain('x1');

  const record = { a: [{ password: 'x' }, 1], b: { c: { customer: {}, kept: null } }, password: 'x' };
  expect(stripSensitiveDataFromObject(record)).toEqual({ a: [{}, 1], b: { c: { kept: null } } });
});
