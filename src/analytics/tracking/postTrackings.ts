import { createOutbox } from '@/platform/outbox';
import { withoutSecrets } from '@/utils/secrets';

import { TRACKINGS_PATH } from '../../../config/localPlatform';
import { platformHttpClient } from './platformHttpClient';
import type { TallivoxPayload } from './tallivox/payload';

const sendInLine = createOutbox();

/** Sends a payload to the tracking service. Nobody waits for the answer, and nothing is sent twice. */
export function postTrackings(payload: TallivoxPayload): void {
  const body = withoutSecrets(payload);
  sendInLine(() => platformHttpClient.post(TRACKINGS_PATH, body)).catch(() => undefined);
}
