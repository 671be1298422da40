import { crashReporter } from '@/testing/platform/crashReporter';
import { stubPlatform } from '@/testing/stubPlatform';

import { createClient } from './client';
import { pathSegment, pathSegments } from './pathSegment';
import { queryClient, querifyApiCall } from './queryClient';
import { url_paths } from './urlPaths';

const lastReport = () => crashReporter.notify.mock.lastCall[0];

beforeEach(() => crashReporter.notify.mockClear());

test('a failure is reported once under the name of its call, and handed on', async () => {
  stubPlatform(() => ({ status: 500, body: { errors: [{ code: 1, message: 'Down' }] } }));
  await expect(createClient('fetchBagDetails').get('/x')).rejects.toThrow();
  expect(crashReporter.notify).toHaveBeenCalledTimes(1);
  expect(lastReport().section).toMatchObject({ customMessage: 'fetchBagDetails', errorMessage: 'Down' });
});

test('an error under a success status is reported and handed on as a success', async () => {
  stubPlatform(() => ({ status: 201, body: { status: 'Error' } }));
  expect((await createClient().get('/x')).data).toEqual({ status: 'Error' });
  expect(lastReport().error.message).toBe('OVC Error as 201');
  expect(lastReport().section.customMessage).toBe('No [functionName] provided');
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

test.each([
  { status: 404, attempts: 1 },
  { status: 401, attempts: 3 },
  { status: 500, attempts: 3 },
])('a call answered with $status is sent $attempts times', async ({ status, attempts }) => {
  queryClient.setDefaultOptions({ queries: { retryDelay: 0 } });
  const requests = stubPlatform(() => ({ status }));
  const queryFn = () => createClient().get('/x');
  await expect(querifyApiCall({ queryKey: ['failing', status], queryFn })).rejects.toThrow();
  expect(requests).toHaveLength(attempts);
  queryClient.clear();
});
