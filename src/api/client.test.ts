import { getStatus } from '@/platform/http';
import { crashReporter } from '@/testing/platform/crashReporter';
import { stubPlatform } from '@/testing/stubPlatform';

import { sendCall } from './client';
import { querifyApiCall, queryClient } from './queryClient';
import { list, maybe, number, orElse, record, text } from './shapes';
import { pathSegment, pathSegments } from './urlParts';
import { url_paths } from './urlPaths';

const lastReport = () => crashReporter.notify.mock.lastCall[0];

beforeEach(() => crashReporter.notify.mockClear());
afterEach(() => void jest.useRealTimers());

test('a failure is reported once under the name of its call, and handed on', async () => {
  stubPlatform(() => ({ status: 500, body: { errors: [{ code: 1, message: 'Down' }] } }));
  await expect(sendCall({ name: 'fetchBagDetails', path: '/x' })).rejects.toThrow();
  expect(crashReporter.notify).toHaveBeenCalledTimes(1);
  expect(lastReport().section).toMatchObject({ customMessage: 'fetchBagDetails', errorMessage: 'Down' });
});

const inTime = (ms: number, body?: string) =>
  new Promise<object | undefined>(resolve => setTimeout(resolve, ms, body && { body }));

test.each([
  ['is sent again when its answer gets lost', [60000, 0], 'second'],
  ['takes the first answer, which is just slow', [9000, 9000], 'first'],
])('a call for which the shopper waits %s', async (_, [first, second], expected) => {
  jest.useFakeTimers();
  const answers = [inTime(first!, 'first'), inTime(8000 + second!, 'second')];
  stubPlatform(() => answers.shift());
  const answer = sendCall({ name: 'x', path: '/x', answer: text, isUrgent: true });
  await jest.advanceTimersByTimeAsync(10000);
  expect(await answer).toBe(expected);
});

test.each([
  ['more and more seldom', undefined, 4],
  ['only once if it takes the platform long', 20000, 2],
])('a call that is never answered is sent again %s', async (_, patience, times) => {
  jest.useFakeTimers();
  const requests = stubPlatform(() => new Promise(() => undefined));
  sendCall({ name: 'x', path: '/x', isUrgent: true, patience }).catch(() => undefined);
  await jest.advanceTimersByTimeAsync(59000);
  expect(requests).toHaveLength(times);
  await jest.advanceTimersByTimeAsync(9000);
});

test('an error under a success status is a failure', async () => {
  stubPlatform(() => ({ status: 201, body: { status: 'Error', id: '1' } }));
  const answer = record({ id: text });
  await expect(sendCall({ name: 'postBagItem', path: '/x', answer })).rejects.toThrow('OVC Error as 201');
  expect(lastReport().section.customMessage).toBe('postBagItem');
});

const bagShape = record({
  id: text,
  items: list(record({ id: number, colour: maybe(text), sizes: orElse(list(number), []) })),
});

test.each([
  ['a text', 'OK', undefined],
  ['another record', {}, undefined],
  ['nothing', undefined, undefined],
  [
    'what the app knows and more',
    { id: 'a', items: [{ id: 1, colour: 'red', sizes: [7], new: true }], more: 1 },
    { id: 'a', items: [{ id: 1, colour: 'red', sizes: [7], new: true }], more: 1 },
  ],
  [
    'a broken line and a broken colour',
    { id: 'a', items: [{ id: '?' }, { id: 2, colour: {}, sizes: null }, null] },
    { id: 'a', items: [{ id: 2, colour: undefined, sizes: [] }] },
  ],
  [
    'numbers as texts, and texts as numbers',
    { id: 7, items: ['1.5', '', ' ', '12px', 'Infinity'].map(id => ({ id, colour: 5 })) },
    { id: '7', items: [{ id: 1.5, colour: '5', sizes: [] }] },
  ],
  ['null in the place of a list', { id: 'a', items: null }, { id: 'a', items: [] }],
])('an answer with %s', async (_, body, read) => {
  stubPlatform(() => ({ body }));
  const answer = sendCall({ name: 'x', path: '/x', answer: bagShape });
  if (read) expect(await answer).toEqual(read);
  else await expect(answer).rejects.toThrow('Unreadable answer');
});

test.each([
  ['<!DOCTYPE HTML PUBLIC "-//W3C//DTD HTML 4.01//EN"><title>Free Wi-Fi</title>', false],
  ['\n<html lang="en"><body>Please log in</body></html>', false],
  ['', true],
  ['Deleted', true],
])('a call that expects no answer, answered with "%s"', async (body, isDone) => {
  stubPlatform(() => ({ body }));
  const outcome = await sendCall({ name: 'x', method: 'DELETE', path: '/x' }).then(
    () => true,
    () => false,
  );
  expect(outcome).toBe(isDone);
});

test.each([
  ['a web page', 0, '<!doctype html><title>404 Not Found</title>'],
  ['a record', 404, { errors: [{ code: 10018 }] }],
  ['nothing', 404, undefined],
])('a status 404 with %s is read as the status %i', async (_, status, body) => {
  stubPlatform(() => ({ status: 404, body }));
  const failure = await sendCall({ name: 'x', method: 'DELETE', path: '/x' }).catch(error => error);
  expect(getStatus(failure)).toBe(status);
});

test('values from links stay within their place in a path', () => {
  expect(url_paths.products.details('1/../../account?x=#')).toBe(
    '/commerce/v1/products/1%2F..%2F..%2Faccount%3Fx%3D%23',
  );
  expect(pathSegments('men/nike air')).toBe('men/nike%20air');
  for (const hostile of ['..', '.', '']) expect(() => pathSegment(hostile)).toThrow();
  expect(() => pathSegments('men/../users')).toThrow();
});

test('calls of one key share a request, and an empty answer is a failure', async () => {
  const queryFn = jest.fn().mockResolvedValue('ip');
  await Promise.all([
    querifyApiCall({ queryKey: 'ip', queryFn }),
    querifyApiCall({ queryKey: 'ip', queryFn }),
  ]);
  expect(queryFn).toHaveBeenCalledTimes(1);
  await expect(querifyApiCall({ queryKey: ['a', 1], queryFn: async () => '' })).rejects.toThrow(
    'Error with fetching query: a,1',
  );
  queryClient.clear();
});

test('a call is sent anew, also after the clock was set back', async () => {
  jest.useFakeTimers();
  const queryFn = jest.fn(async () => 'bag');
  await querifyApiCall({ queryKey: 'bag', queryFn });
  jest.setSystemTime(Date.now() - 60 * 60 * 1000);
  await querifyApiCall({ queryKey: 'bag', queryFn });
  expect(queryFn).toHaveBeenCalledTimes(2);
  queryClient.clear();
});

test.each([
  { status: 404, attempts: 1 },
  { status: 401, attempts: 3 },
  { status: 500, attempts: 3 },
])('a call answered with $status is sent $attempts times', async ({ status, attempts }) => {
  queryClient.setDefaultOptions({ queries: { retryDelay: 0 } });
  const requests = stubPlatform(() => ({ status }));
  const queryFn = () => sendCall({ name: '', path: '/x' });
  await expect(querifyApiCall({ queryKey: ['failing', status], queryFn })).rejects.toThrow();
  expect(requests).toHaveLength(attempts);
  queryClient.clear();
});

test('a failure that is written down says nothing of what was sent', async () => {
  stubPlatform(() => ({ status: 400 }));
  const headers = { Authorization: 'Bearer s3cret' };
  const failure = await sendCall({ name: 'x', path: '/x', headers, body: { card: 's3cret' } }).catch(e => e);
  expect(JSON.stringify({ failure })).toContain('400');
  expect(JSON.stringify({ failure })).not.toContain('s3cret');
});
