import { createOutbox } from '@/platform/outbox';
import { withoutSecrets } from '@/utils/secrets';

import { TRACKINGS_PATH } from '../../../config/localPlatform';
import { platformHttpClient } from './platformHttpClient';
import type { TallivoxPayload } from './tallivox/payload';

const outbox = createOutbox((payload: TallivoxPayload) => platformHttpClient.post(TRACKINGS_PATH, payload));

/** Sends a payload to the tracking service. Nobody waits for the answer, and nothing is sent twice. */
export const postTrackings = (payload: TallivoxPayload): void => outbox.add(withoutSecrets(payload));
