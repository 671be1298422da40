import { onLocalEvent } from '@/platform/localEvents';
import { createOutbox } from '@/platform/outbox';
import { record } from '@/platform/recorder';
import { localOrigin } from '@/platform/settings/localOrigin';
import { createInbox } from '@/utils/createInbox';

import { LOCAL_PATHS } from '../../../config/localPlatform';
import type { NotificationData, PushService } from './types';

const DEVICE_KEY = 'pushDeviceId';

/** The local platform stores the tags of each browser separately. */
function deviceURL() {
  const id = localStorage.getItem(DEVICE_KEY) ?? Math.random().toString(36).slice(2);
  localStorage.setItem(DEVICE_KEY, id);
  return `${localOrigin()}${LOCAL_PATHS.push}/${id}`;
}

type DeviceChange = { tags?: Record<string, string | null>; externalUserId?: string | null };

const TIME_LIMIT = 3000;

async function patchDevice(change: DeviceChange) {
  const answer = await fetch(deviceURL(), {
    method: 'PATCH',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(change),
    signal: AbortSignal.timeout(TIME_LIMIT),
  });
  // The connection stays in use until the answer has been read.
  await answer.text();
  if (!answer.ok) throw new Error(`The local platform answers ${answer.status}`);
}

/** In order, so that a tag that is set and then removed stays removed. */
const enqueue = createOutbox();
let lastChange: Promise<unknown> = Promise.resolve();
function changeDevice(change: DeviceChange) {
  lastChange = enqueue(() => patchDevice(change)).catch(() => undefined);
}

const opened = createInbox<NotificationData>();
let isListening = false;

export const pushService: PushService = {
  start() {
    if (!isListening) onLocalEvent('push', opened.deliver);
    isListening = true;
  },
  setNotificationOpenedHandler: handler => void opened.listen(handler),
  setInAppMessageClickHandler: () => undefined,

  async getTags() {
    await lastChange;
    const answer = await fetch(deviceURL(), { signal: AbortSignal.timeout(TIME_LIMIT) });
    return (await answer.json()).tags;
  },
  sendTags: tags => changeDevice({ tags }),
  deleteTag: name => changeDevice({ tags: { [name]: null } }),
  setExternalUserId: externalUserId => changeDevice({ externalUserId }),
  removeExternalUserId: () => changeDevice({ externalUserId: null }),
  disablePush: isDisabled => record('oneSignal', 'disablePush', { isDisabled }),
};
