import { crashReporter } from '@/testing/platform/crashReporter';

import { postTrackings } from '../postTrackings';
import type { TrackedEvent } from '../types';
import { eventTypes, screenTypes } from '../vocabulary';
import type { TallivoxPayload } from './payload';
import { pageDefinitions, trackDefinitions } from './parameters';
import { Tallivox } from './Tallivox';

jest.mock('../postTrackings', () => ({ postTrackings: jest.fn() }));

const posted = () => jest.mocked(postTrackings).mock.calls.map(([payload]) => payload);

const event = (change: Partial<TrackedEvent>): TrackedEvent => ({
  type: 'track',
  event: '',
  properties: {},
  context: {},
  user: { localId: 'abc' },
  timestamp: 1234,
  platform: 'mobile',
  ...change,
});

async function track(change: Partial<TrackedEvent>, tallivox = new Tallivox()): Promise<TallivoxPayload[]> {
  jest.clearAllMocks();
  await tallivox.track(event(change));
  return posted();
}

test.each([
  [screenTypes.PRODUCT_DETAILS, 'ProductPageVisited'],
  [screenTypes.SEARCH, 'ListingPageVisited'],
  [screenTypes.CHECKOUT_SHIPPING, 'CheckoutPageVisited'],
  [screenTypes.ORDER_CONFIRMATION, 'GenericPageVisited'],
  ['cn-checkout', 'GenericPageVisited'],
])('the screen "%s" is a %s', async (name, pageEvent) => {
  expect(await track({ type: 'screen', event: name })).toEqual([
    expect.objectContaining({ event: pageEvent }),
  ]);
});

test.each([
  ['zh-CN', 'zh', 'CN'],
  ['xx-YY', 'en', 'YY'],
  ['en', 'en', undefined],
])('the culture %s is told as language and country', async (culture, clientLanguage, clientCountry) => {
  const [payload] = await track({ type: 'screen', event: 'shop', context: { culture } });
  expect(payload!.parameters).toMatchObject({ clientLanguage, clientCountry });
});

test('a web page is known by its address, and tells what was searched for', async () => {
  const web = { location: { href: 'https://shop.example/sets/Product/1?q=&searchQuery=red%20shoe#top' } };
  const [payload] = await track({ type: 'page', event: 'x', platform: 'web', context: { web } });
  expect(payload).toMatchObject({ event: 'ProductPageVisited', parameters: { searchQuery: 'red shoe' } });
});

test.each([
  [eventTypes.PRODUCT_ADDED_TO_CART, { from: 'PDP', id: 7 }, [[598, 7]]],
  [eventTypes.PRODUCT_ADDED_TO_CART, { productId: 8, id: 7 }, [[16, 8]]],
  [eventTypes.PRODUCT_ADDED_TO_WISHLIST, { from: 'Bag' }, [[135, null]]],
  [eventTypes.PRODUCT_ADDED_TO_WISHLIST, { from: 'PLP', tid: 2064, val: 'own' }, [[2064, 'own']]],
  [eventTypes.PLACE_ORDER_STARTED, {}, [10097, 188].map(tid => [tid, transaction()])],
  [eventTypes.LOGOUT, {}, [[431, undefined]]],
  [eventTypes.SHARE, { productId: 1 }, []],
  [eventTypes.SHARE, { tid: 0 }, []],
])('"%s" with %j leaves with these ids and values', async (name, properties, expected) => {
  const payloads = await track({ event: name, properties });
  expect(payloads.map(({ parameters }) => [parameters.tid, parameters.val])).toEqual(expected);
  expect(new Set(payloads.map(({ parameters }) => parameters.uuid)).size).toBe(payloads.length);
});

function transaction() {
  return '{"type":"TRANSACTION","paymentAttemptReferenceId":"abc_1234"}';
}

test('nobody is nobody: an event without a user still counts', async () => {
  const [payload] = await track({ type: 'screen', event: 'shop', user: undefined });
  expect(payload).toMatchObject({ customerId: '', correlationId: null, parameters: { isLogged: false } });
});

test('an action before any visit leaves a trace, and leaves', async () => {
  const [payload] = await track({ event: 'x', properties: { tid: 1 } });
  expect(payload!.parameters.uniqueViewId).toBeNull();
  expect(crashReporter.leaveBreadcrumb.mock.lastCall[0]).toMatch(
    /^\[Tallivox\] - Event x tried to track without/,
  );
});

test('a transform has the last word', async () => {
  const rename = new Tallivox({ transformPayload: async payload => ({ ...payload, customerId: 'changed' }) });
  expect(await track({ type: 'screen', event: 'shop' }, rename)).toMatchObject([{ customerId: 'changed' }]);
  expect(
    await track({ type: 'screen', event: 'shop' }, new Tallivox({ transformPayload: () => null })),
  ).toEqual([]);
});

test.each([
  [{ transformPayload: 'x' }, 'transformPayload option. It must be a function.'],
  [{ searchQueryParameters: 'q' }, 'searchQueryParameters option. It must be an array.'],
  [{ searchQueryParameters: [] }, 'searchQueryParameters option. It must contain a value'],
  [{ searchQueryParameters: [1] }, 'searchQueryParameters option. All parameters should be typed as string'],
])('the faulty option %j is told of, and does no harm', async (options, ending) => {
  jest.clearAllMocks();
  const tallivox = new Tallivox(options as object);
  expect(crashReporter.leaveBreadcrumb.mock.lastCall[0]).toBe(
    `[Tallivox] - Invalid value provided for ${ending}`,
  );
  expect(await track({ type: 'page', event: 'shop', platform: 'web' }, tallivox)).toHaveLength(1);
});

test('the lists of what may leave are whole', () => {
  const counts = Object.values(pageDefinitions).map(names => new Set(names).size);
  expect([...counts, trackDefinitions.length]).toEqual([123, 103, 101, 104, 88]);
});
