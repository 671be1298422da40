import { deviceInfo } from '@/platform/device';
import { sendHttp } from '@/platform/http';
import { holdConnection } from '@/platform/outbox/connections';
import { settings } from '@/platform/settings';

const TRACK_URL = `${settings.BLUECORE_URL}/api/track/mobile/v1`;

/** The shop's account name at the e-mail marketing service. It is not a secret. */
const token = 'mirelka';

/** A form may be waiting for the answer. */
const TIME_LIMIT = 30000;

/** Resolves when the service has accepted the event. */
async function postEvent(event: 'identify' | 'optin', properties: object): Promise<void> {
  await holdConnection(() =>
    sendHttp({ url: TRACK_URL, method: 'POST', body: { event, properties }, timeout: TIME_LIMIT }),
  );
}

type Customer = { email: string; first_name: string; last_name: string };

/** Identifies a shopper who places an order. */
export const postBluecoreIdentifyEvent = ({ email, first_name, last_name }: Customer) =>
  postEvent('identify', {
    distinct_id: email,
    client: 'mobile_app',
    customer: { email, first_name, last_name },
    device: deviceInfo.readableVersion,
    token,
  });

/** Subscribes to the newsletter from the checkout. */
export const postBluecoreOptInEvent = (email: string) =>
  postEvent('optin', {
    email,
    distinct_id: email,
    client: 'mobile_app',
    customer: { email, event_source: 'mobile_checkout' },
    token,
  });

/** Subscribes to the newsletter from the loyalty page. The service knows that form by these names. */
export const postBluecoreNewsletterOptIn = (email: string) =>
  postEvent('optin', {
    distinct_id: email,
    token,
    client: 'bluecore/integration',
    device: 'mobile/iPad',
    customer: { email, source: 'loyalty campaign app' },
  });
