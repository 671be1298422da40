import { waitFor } from '@testing-library/react-native';

import { plainStorage } from '@/platform/plainStorage';
import { stubPlatform } from '@/testing/stubPlatform';

import { logScreenEvent } from '../events';
import { platformAnalytics } from '../platformAnalytics';
import { setUpTracking } from './setUpTracking';
import type { TallivoxPayload } from './tallivox/payload';
import { tallivoxTrackEvent } from './tallivoxTrackEvent';

const GUEST = { id: 12345, isGuest: true, gender: 2, bagId: 'bag-1', password: 'hunter2' };
const MEMBER = { id: 9, isGuest: false, bagId: 'bag-2', email: 'a@b.c' };
const UUID = /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/;

const requests = stubPlatform(() => ({ body: {} }));
const payloads = () => requests.map(({ body }) => body as TallivoxPayload);

async function payloadAt(place: number) {
  await waitFor(() => expect(requests.length).toBeGreaterThan(place));
  return payloads()[place]!;
}

const visit = (currentRoute: string, currentRouteParams = {}) =>
  logScreenEvent({ currentRoute, prevRoute: '', currentRouteParams });

test('what is done before tracking is ready waits for it; a screen does not', async () => {
  await plainStorage.write('platformAnalytics.user', '{"localId":"kept"}');
  visit('HomeScreen');
  tallivoxTrackEvent('PRODUCT_REMOVED_FROM_CART', { tid: 131 });
  setUpTracking({ profile: GUEST, isRiskifiedEnabled: false });
  setUpTracking({ profile: GUEST, isRiskifiedEnabled: false });
  expect(await payloadAt(0)).toMatchObject({
    event: 'PageAction',
    correlationId: 'kept',
    tenantId: 54000,
    parameters: { tid: 131 },
  });
  expect(requests).toHaveLength(1);
  requests.length = 0;
});

test('from the first screen to a bought shoe, the service gets one chain of payloads', async () => {
  setUpTracking({ profile: GUEST, isRiskifiedEnabled: false });
  const localId = await platformAnalytics.user('localId');

  visit('ProductDetailsScreen', { productId: 42, productName: 'Runner' });
  const first = await payloadAt(0);
  expect(first).toEqual({
    event: 'ProductPageVisited',
    customerId: 'g_12345',
    correlationId: localId,
    tenantId: 54000,
    clientId: 54001,
    parameters: {
      previousUniqueViewId: null,
      userGender: 'Female',
      isLogged: false,
      basketId: 'bag-1',
      clientLanguage: 'en',
      clientCountry: 'US',
      uniqueViewId: expect.stringMatching(UUID),
      referrer: '',
      clientTimestamp: expect.stringMatching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/),
      uuid: expect.stringMatching(UUID),
      clientInstallId: expect.stringMatching(UUID),
      productId: 42,
    },
  });

  const bought = { tid: 598, productId: 42, hasError: false, unitFullPrice: 0, itemSize: '7', unlisted: 1 };
  tallivoxTrackEvent('PRODUCT_ADDED_TO_CART', bought);
  const { parameters, ...action } = await payloadAt(1);
  expect(action).toEqual({
    event: 'PageAction',
    customerId: 'g_12345',
    correlationId: localId,
    tenantId: 54000,
    clientId: 54001,
  });
  expect(parameters).toEqual({
    uniqueViewId: first.parameters.uniqueViewId,
    tid: 598,
    val: 42,
    clientTimestamp: expect.any(String),
    uuid: expect.stringMatching(UUID),
    productId: 42,
    hasError: false,
    unitFullPrice: 0,
    itemSize: '7',
  });

  setUpTracking({ profile: MEMBER, isRiskifiedEnabled: false });
  visit('SearchResultsScreen', { searchKeyword: 'runner' });
  const next = await payloadAt(2);
  expect(next).toMatchObject({
    event: 'ListingPageVisited',
    customerId: 9,
    parameters: {
      previousUniqueViewId: first.parameters.uniqueViewId,
      navigatedFrom: 'product-details',
      isLogged: true,
      userGender: 'NotDefined',
    },
  });
  expect(next.parameters).not.toHaveProperty('searchKeyword');
  expect(requests).toHaveLength(3);
});

test('the service is told the shopper’s locale and nothing else', () => {
  const { 'Content-Type': type, ...headers } = requests[0]!.headers;
  expect(headers).toEqual({ 'Accept-Language': 'en-US', 'OV-Country': 'US', 'OV-Currency': 'USD' });
  expect(type).toBe('application/json');
});

test('the store learns ids and nothing personal', async () => {
  const kept = JSON.parse((await plainStorage.read('platformAnalytics.user'))!);
  expect(kept).toEqual({ localId: await platformAnalytics.user('localId'), userId: 9 });
});

test('an action without a tracking id is refused', () => {
  expect(() => tallivoxTrackEvent('PRODUCT_ADDED_TO_CART', { tid: 0 })).toThrow(
    'Tallivox event needs a tracking id',
  );
});
