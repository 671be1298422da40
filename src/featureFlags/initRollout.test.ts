import type { plainStorage as PlainStorage } from '@/platform/plainStorage';
import type { stubPlatform as StubPlatform } from '@/testing/stubPlatform';

import type * as Flags from './flags';
import type * as InitRollout from './initRollout';

jest.mock('@/platform/build', () => ({ ...jest.requireActual('@/platform/build'), ENABLE_ROLLOUT: true }));

const ON = { body: { featureFlags: { enableNewCheckout: true, enableWishlist: 'no' }, stringFlags: {} } };

type Handler = Parameters<typeof StubPlatform>[0];

/** A run of the app whose flag service answers like this. */
function start(handler: Handler) {
  jest.resetModules();
  const { stubPlatform } = require('@/testing/stubPlatform') as { stubPlatform: typeof StubPlatform };
  const requests = stubPlatform(handler);
  const { featureFlags } = require('./flags') as typeof Flags;
  return {
    ...(require('./initRollout') as typeof InitRollout),
    featureFlags,
    readProperties: () =>
      requests.map(({ headers }) => JSON.parse(decodeURIComponent(headers['X-Properties']!))),
    storage: require('@/platform/plainStorage').plainStorage as typeof PlainStorage,
  };
}

afterEach(() => jest.useRealTimers());

test('flags have the values of the service, and their defaults where it sends none or nonsense', async () => {
  const { initRollout, featureFlags, readProperties } = start(() => ON);
  expect(await initRollout('robin@b.c')).toBe(true);
  expect(featureFlags.enableNewCheckout.value).toBe(true);
  expect(featureFlags.enableWishlist.value).toBe(true);
  expect(featureFlags.shouldForceUpdate.value).toBe(false);
  expect(readProperties()).toEqual([
    expect.objectContaining({ region: 'US', language: 'en', platform: 'Android', email: 'robin@b.c' }),
  ]);
});

test('another shopper gets their own values', async () => {
  const { initRollout, setRolloutProperty, readProperties } = start(() => ON);
  await initRollout('');
  setRolloutProperty('email', '');
  setRolloutProperty('email', 'robin@b.c');
  expect(readProperties().map(({ email }) => email)).toEqual(['', 'robin@b.c']);
});

test.each([['no answer' as const], [{ status: 500 }], [{ body: '<html>' }]])(
  'after %j the app goes on with the values of the last run',
  async answer => {
    const { initRollout, featureFlags, storage } = start(() => answer);
    await storage.write('featureFlags', JSON.stringify(ON.body));
    expect(await initRollout('')).toBe(false);
    expect(featureFlags.enableNewCheckout.value).toBe(true);
  },
);

test.each([
  ['the first start', 5000, undefined],
  ['a later start', 2000, { featureFlags: { enableLoyaltyProgram: true } }],
])('a service that hangs holds %s up for %i ms; its answer still counts', async (_, wait, stored) => {
  jest.useFakeTimers();
  let answer = (_answer: typeof ON) => {};
  const { initRollout, featureFlags, storage } = start(() => new Promise(resolve => (answer = resolve)));
  await (stored ? storage.write('featureFlags', JSON.stringify(stored)) : storage.remove('featureFlags'));

  const onSetUp = jest.fn();
  void initRollout('').then(onSetUp);
  await jest.advanceTimersByTimeAsync(wait - 100);
  expect(onSetUp).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(100);
  expect(onSetUp).toHaveBeenCalled();
  expect(featureFlags.enableLoyaltyProgram.value).toBe(!!stored);
  expect(featureFlags.enableNewCheckout.value).toBe(false);

  answer(ON);
  await jest.advanceTimersByTimeAsync(0);
  expect(featureFlags.enableNewCheckout.value).toBe(true);
});
