import { getIsFeatureFlagEnabled } from '@/featureFlags/flags';
import { openApp } from '@/testing/openApp';

import { getDYCustomData, getProductIdsFromDYRes } from './campaigns';
import { getDYCartEventData } from './cartEvent';
import { transformDYUser } from './dyUser';
import { getHashedEmail } from './getHashedEmail';
import { doMakeDYAPICall } from './operations';
import type { DYEvent, DYResponse } from './types';

jest.mock('@/featureFlags/flags', () => ({ getIsFeatureFlagEnabled: jest.fn() }));

const KEYWORD: DYEvent = {
  name: 'Keyword Search',
  properties: { dyType: 'keyword-search-v1', keywords: 'air' },
};

const cookies = (user: string, session: string) => [
  { name: '_dyid_server', value: user },
  { name: '_dyjsession', value: session },
];

/** A shopper's run of the app, with what the service answers next. */
function start() {
  const answer: { current: DYResponse | 'no answer' } = { current: { cookies: cookies('u1', 's1') } };
  const { store, getRequests } = openApp({
    'POST **': () => (answer.current === 'no answer' ? 'no answer' : { body: answer.current }),
  });
  const bodies = () => getRequests().map(({ body }) => body);
  return { store, getRequests, bodies, answer, getUser: () => store.getState().user.dyUser };
}

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2024-01-01T10:00:00Z'), doNotFake: ['nextTick', 'setImmediate'] });
  jest.mocked(getIsFeatureFlagEnabled).mockReturnValue(true);
});
afterEach(() => jest.useRealTimers());

test('a page view brings a session, and events then carry it for half an hour', async () => {
  const { store, getRequests, bodies, answer } = start();
  const event = () => store.dispatch(doMakeDYAPICall({ events: [KEYWORD] }, 'events'));
  await event();
  expect(getRequests()).toHaveLength(0);

  const pageView = { type: 'PRODUCT', data: ['42'], options: { isImplicitPageview: true } } as const;
  await store.dispatch(doMakeDYAPICall({ ...pageView, data: ['42'] }, 'choose'));
  expect(getRequests()[0]).toMatchObject({ method: 'POST', headers: { 'dy-api-key': 'local' } });
  expect(getRequests()[0]!.path).toMatch(/\/v2\/serve\/user\/choose$/);
  expect(JSON.stringify(getRequests()[0]!.body)).toBe(
    '{"context":{"page":{"type":"PRODUCT","data":["42"],"location":"ProductDetailsScreen","locale":"en_US"}},' +
      '"options":{"isImplicitPageview":true}}',
  );

  jest.setSystemTime(new Date('2024-01-01T10:29:59Z'));
  await event();
  expect(JSON.stringify(bodies()[1])).toBe(
    '{"user":{"dyid":"u1","dyid_server":"u1"},"session":{"dy":"s1"},' +
      '"events":[{"name":"Keyword Search","properties":{"dyType":"keyword-search-v1","keywords":"air"}}]}',
  );

  // The same session came back in between: that doesn't make it younger.
  jest.setSystemTime(new Date('2024-01-01T10:30:00Z'));
  await event();
  expect(getRequests()).toHaveLength(2);

  answer.current = { cookies: cookies('u1', 's2') };
  await store.dispatch(doMakeDYAPICall({ engagements: [{ type: 'CLICK', decisionId: 'd' }] }, 'engagement'));
  expect(bodies()[2]).toEqual({
    user: { dyid: 'u1', dyid_server: 'u1' },
    engagements: [{ type: 'CLICK', decisionId: 'd' }],
  });
  await event();
  expect(bodies()[3]).toMatchObject({ session: { dy: 's2' } });
});

test('switched off, nothing is told; a failure changes nothing', async () => {
  const { store, getRequests, answer, getUser } = start();
  jest.mocked(getIsFeatureFlagEnabled).mockReturnValue(false);
  await store.dispatch(doMakeDYAPICall({ type: 'HOMEPAGE' }, 'choose'));
  expect(getRequests()).toHaveLength(0);

  jest.mocked(getIsFeatureFlagEnabled).mockReturnValue(true);
  answer.current = 'no answer';
  await expect(store.dispatch(doMakeDYAPICall({ type: 'HOMEPAGE' }, 'choose'))).rejects.toThrow();
  expect(getUser()).toEqual({ userId: null, sessionId: null });
});

test('a new run knows the shopper and starts a session of its own', () => {
  const kept = { userId: 'u1', sessionId: { value: 's1', activeFrom: '2024-01-01T10:00:00Z' } };
  expect(transformDYUser(kept)).toEqual({ userId: 'u1', sessionId: null });
});

const campaign = (data: object): DYResponse => ({
  choices: [{ decisionId: 'd', variations: [{ payload: { data } }] }],
});

test('a campaign’s setting is nothing whenever it can’t be had', async () => {
  const { answer, bodies } = start();
  const ask = () =>
    getDYCustomData({ selector: 'Default Sort Campaign', type: 'CATEGORY', customKey: 'sortedBy' });

  answer.current = campaign({ custom: { sortedBy: 'newest' } });
  expect(await ask()).toBe('newest');
  expect(bodies()[0]).toMatchObject({ selector: { names: ['Default Sort Campaign'] } });
  for (const useless of [campaign({ custom: { sortedBy: '' } }), campaign({}), {}, 'no answer'] as const) {
    answer.current = useless;
    expect(await ask()).toBeUndefined();
  }
});

test('recommendations are read in the order of their slots', () => {
  const slots = [
    { sku: '9', slotId: 'a' },
    { sku: '7', slotId: 'b' },
  ];
  expect(getProductIdsFromDYRes(campaign({ slots, custom: { title: 'For you' } }))).toEqual({
    productRecommendationIds: [9, 7],
    title: 'For you',
  });
  expect(getProductIdsFromDYRes({ choices: [{ decisionId: 'd', variations: [] }] })).toBeUndefined();
});

test('a change of the bag is told with the whole bag, prices unknown as 0', () => {
  const items = [
    { productId: 1, quantity: 2, price: { priceInclTaxes: 10 } },
    { productId: 2, quantity: 1 },
  ];
  expect(getDYCartEventData({ productId: 2, items, actionType: 'removeFromCart' })).toEqual([
    {
      name: 'Remove from Cart',
      properties: {
        dyType: 'remove-from-cart-v1',
        value: 0,
        currency: 'USD',
        productId: '2',
        quantity: 1,
        cart: [
          { productId: '1', quantity: 2, itemPrice: 10 },
          { productId: '2', quantity: 1, itemPrice: 0 },
        ],
      },
    },
  ]);
});

test('an address is hashed as it is typed', async () => {
  expect(await getHashedEmail('A@b.c')).not.toBe(await getHashedEmail('a@b.c'));
  expect(await getHashedEmail('a@b.c')).toMatch(/^[0-9a-f]{64}$/);
});
