import { createOutbox } from '@/platform/outbox';
import { settings } from '@/platform/settings';
import { localOrigin } from '@/platform/settings/localOrigin';
import { whenIdle } from '@/utils/whenIdle';

import { LOCAL_PATHS } from '../../../config/localPlatform';

/** Only the local platform listens; a shop that runs on a real one tells nobody. */
const isListening = settings.BASE_URL === localOrigin() + LOCAL_PATHS.platform;

const TIME_LIMIT = 10000;

const enqueue = createOutbox();
/** The calls that are still to be told, each as JSON. */
let waiting: string[] = [];

/** Only the last words of a page are kept alive: such a request holds its connection even when its time is up. */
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
  // An answer that is not read keeps its connection.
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
 * In a browser, what a phone would tell a vendor's service goes to the local platform, where tests and
 * people can read it: all calls of a moment together, after what the shopper waits for. Losing some never
 * disturbs the app.
 */
export function record(service: string, call: string, data: unknown): void {
  if (!isListening) return;
  waiting.push(JSON.stringify({ service, call, data }));
  if (waiting.length === 1) void tell();
}
