import { createOutbox } from '@/platform/outbox';
import { settings } from '@/platform/settings';
import { localOrigin } from '@/platform/settings/localOrigin';
import { whenIdle } from '@/utils/whenIdle';

import { LOCAL_PATHS } from '../../../config/localPlatform';

/** Calls are recorded only by the local platform, never by a real one. */
const isListening = settings.BASE_URL === localOrigin() + LOCAL_PATHS.platform;

const TIME_LIMIT = 10000;

const enqueue = createOutbox();
/** The calls that haven't been sent yet, each as JSON. */
let waiting: string[] = [];

/**
 * `keepalive` is only for the last request of a page, because such a request holds its connection even after its time
 * limit.
 */
async function post({ keepalive = false } = {}) {
  if (waiting.length === 0) return;
  const body = `{"calls":[${waiting.join()}]}`;
  waiting = [];
  const answer = await fetch(`${LOCAL_PATHS.control}/recorded`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body,
    keepalive,
    signal: AbortSignal.timeout(TIME_LIMIT),
  });
  // The connection stays in use until the answer has been read.
  await answer.text();
  if (!answer.ok) throw new Error(`The local platform answers ${answer.status}`);
}

globalThis.addEventListener?.('pagehide', () => {
  post({ keepalive: true }).catch(() => undefined);
});

async function tell() {
  await whenIdle();
  await enqueue(post).catch(() => {
    waiting = [];
  });
}

/**
 * Sends calls for vendors' services to the local platform, where tests and developers can read them. Calls are sent in
 * batches when the app is idle. Lost ones don't matter.
 */
export function record(service: string, call: string, data: unknown): void {
  if (!isListening) return;
  waiting.push(JSON.stringify({ service, call, data }));
  if (waiting.length === 1) void tell();
}
