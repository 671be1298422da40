import { waitFor } from '@testing-library/react-native';

import { sendCall } from '@/api/client';
import { constants } from '@/api/constants';
import { setOneSignalTags } from '@/platform/push/tags';
import { loggedCalls } from '@/testing/platform/analytics';
import { crashReporter } from '@/testing/platform/crashReporter';
import { pushDevice } from '@/testing/platform/push';
import { stubPlatform } from '@/testing/stubPlatform';

import { Bugsnag } from './crashReports/Bugsnag';
import { bugsnagHandleError } from './crashReports/bugsnagHandleError';
import { logEventWithParams, logScreenEvent, logShare } from './events';
import { firebaseAnalytics } from './firebaseAnalytics';
import { makeDYAPICall } from './personalisation/makeDYAPICall';
import { platformAnalytics } from './platformAnalytics';
import { setUpTracking } from './tracking/setUpTracking';
import { tallivoxTrackEvent } from './tracking/tallivoxTrackEvent';

/** What a careless caller may hand over with what it means to tell. */
const SECRETS = {
  Authorization: 'Bearer s3cret-1',
  'X-API-Key': 's3cret-2',
  accessToken: 's3cret-3',
  token: { data: 's3cret-4' },
  cardNumber: 's3cret-5',
  deep: [{ refresh_token: 's3cret-6' }],
  url: 'https://shop.example/?a=1&token=s3cret-7',
  body: '{"paymentToken":"s3cret-8","kept":"yes"}',
};
/** In a crash report these empty all that was sent and answered. */
const LOGIN = { password: 's3cret-9', data: { cardCvv: 's3cret-10' }, currentPassword: 's3cret-11' };

const careless = <Params extends object>(params: Params) => ({ ...params, ...SECRETS, ...LOGIN });

const failRequest = (body: object) =>
  sendCall({
    name: 'x',
    method: 'POST',
    path: '/x',
    body,
    headers: { ...constants.headers.apiKey, Authorization: 's3cret' },
  }).catch(error => error);

test('no secret leaves through any door', async () => {
  const requests = stubPlatform(({ body }) => ({ status: 400, body: { echo: body } }));
  const errors = [await failRequest(SECRETS), await failRequest(careless({}))];
  requests.length = 0;

  for (const error of errors) bugsnagHandleError({ error, extraData: SECRETS });
  bugsnagHandleError({
    error: new Error(JSON.stringify(SECRETS)),
    extraData: { answer: SECRETS, text: SECRETS.body },
  });
  Bugsnag.leaveBreadcrumb('route', careless({ name: 'HomeScreen' }) as never);

  logEventWithParams('shopBannerTap', careless({ title: 'Sale' }));
  logShare(careless({ method: 'mail', item_id: '1', content_type: 'x' }));
  void firebaseAnalytics.logAddToCart(careless({ items: [] }));

  setUpTracking({ profile: careless({ id: 1 }), isRiskifiedEnabled: false });
  await waitFor(() => expect(platformAnalytics.isReady).toBe(true));
  logScreenEvent({ currentRoute: 'WebViewScreen', prevRoute: '', currentRouteParams: careless({}) });
  tallivoxTrackEvent('SHARE', careless({ tid: 1 }));

  const events = [{ name: 'Below the Fold Tap', properties: careless({ type: 'x' }) } as const];
  await makeDYAPICall({ events }, 'events').catch(() => undefined);
  setOneSignalTags(careless({ cartItemName: 'Runner' }) as never);

  await waitFor(() => expect(loggedCalls.logEvent).toHaveBeenCalledTimes(5));
  await waitFor(() => expect(requests).toHaveLength(3));
  const reports = crashReporter.notify.mock.calls.map(([{ section }]) => section);
  const left = {
    reports,
    crumbs: crashReporter.leaveBreadcrumb.mock.calls,
    logged: loggedCalls.logEvent.mock.calls,
  };
  const text = JSON.stringify({ ...left, bodies: requests.map(({ body }) => body), tags: pushDevice.tags });

  expect(text.match(/.{60}s3cret.{9}/g)).toBeNull();
  // What was meant to be told is still there.
  for (const told of ['HomeScreen', 'Sale', 'mail', 'https://shop.example/?a=1', 'Runner', 'kept']) {
    expect(text).toContain(told);
  }
});
