import { deviceInfo } from '@/platform/device';
import { getTimeStamp, removeOneSignalTags, setOneSignalTags } from '@/platform/push/tags';
import { pushDevice } from '@/testing/platform/push';
import { stubPlatform } from '@/testing/stubPlatform';

import { postBluecoreIdentifyEvent, postBluecoreNewsletterOptIn, postBluecoreOptInEvent } from './bluecore';

const email = 'a@b.c';

test('each marketing event leaves in the form that the service knows', async () => {
  const requests = stubPlatform(() => ({ body: 'whatever' }));
  await postBluecoreIdentifyEvent({ email, first_name: '', last_name: 'Lee' });
  await postBluecoreOptInEvent(email);
  await postBluecoreNewsletterOptIn(email);

  for (const { path } of requests) expect(path).toMatch(/\/api\/track\/mobile\/v1$/);
  expect(requests.map(({ body }) => JSON.stringify(body))).toEqual([
    '{"event":"identify","properties":{"distinct_id":"a@b.c","client":"mobile_app",' +
      `"customer":{"email":"a@b.c","first_name":"","last_name":"Lee"},"device":"${deviceInfo.readableVersion}",` +
      '"token":"mirelka"}}',
    '{"event":"optin","properties":{"email":"a@b.c","distinct_id":"a@b.c","client":"mobile_app",' +
      '"customer":{"email":"a@b.c","event_source":"mobile_checkout"},"token":"mirelka"}}',
    '{"event":"optin","properties":{"distinct_id":"a@b.c","token":"mirelka","client":"bluecore/integration",' +
      '"device":"mobile/iPad","customer":{"email":"a@b.c","source":"loyalty campaign app"}}}',
  ]);
});

test('a refused subscription is a failure', async () => {
  stubPlatform(() => ({ status: 500 }));
  await expect(postBluecoreNewsletterOptIn(email)).rejects.toThrow();
});

test('tags are set as texts and taken away one by one; times are whole seconds', () => {
  jest.spyOn(Date, 'now').mockReturnValue(Date.UTC(2024, 0, 1, 12, 0, 0, 999));
  setOneSignalTags({
    lastPurchaseAt: getTimeStamp(),
    cartItemName: 'Runner',
    abandonedProductSku: undefined,
  });
  expect(pushDevice.tags).toEqual({ lastPurchaseAt: '1704110400', cartItemName: 'Runner' });
  removeOneSignalTags('cartItemName');
  expect(pushDevice.tags).toEqual({ lastPurchaseAt: '1704110400' });
});
