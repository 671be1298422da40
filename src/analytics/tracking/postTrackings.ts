import { getLocalizationHeaders } from '@/localization/locale';
import { sendHttp } from '@/platform/http';
import { createOutbox } from '@/platform/outbox';
import { settings } from '@/platform/settings';
import { withoutSecrets } from '@/utils/secrets';

import { TRACKINGS_PATH } from '../../../config/localPlatform';
import type { TallivoxPayload } from './tallivox/payload';

const TRACKINGS_URL = settings.BASE_URL.replace(/\/$/, '') + TRACKINGS_PATH;
const TIME_LIMIT = 10000;

const enqueue = createOutbox();

/** Sends a payload to the tracking service in the background, without retries. */
export function postTrackings(payload: TallivoxPayload): void {
  const body = withoutSecrets(payload);
  const headers = getLocalizationHeaders();
  enqueue(() => sendHttp({ url: TRACKINGS_URL, method: 'POST', headers, body, timeout: TIME_LIMIT })).catch(
    () => undefined,
  );
}
