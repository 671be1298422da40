import { createOutbox } from '@/platform/outbox';
import { settings } from '@/platform/settings';
import { localOrigin } from '@/platform/settings/localOrigin';

import { LOCAL_PATHS } from '../../../config/localPlatform';

/** Only the local platform listens; a shop that runs on a real one tells nobody. */
const isListening = settings.BASE_URL === localOrigin() + LOCAL_PATHS.platform;

const TIME_LIMIT = 3000;

const sendInLine = createOutbox();
const waiting = new Set<{ body: string }>();

/** Only the last words of a page are kept alive: such a request holds its connection even when its time is up. */
async function post(body: string, { keepalive = false } = {}) {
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
  for (const { body } of waiting) post(body, { keepalive: true }).catch(() => undefined);
  waiting.clear();
});

/**
 * In a browser, what a phone would tell a vendor's service goes to the local platform, where tests and
 * people can read it. Losing a call never disturbs the app.
 */
export function record(service: string, call: string, data: unknown): void {
  if (!isListening) return;
  const told = { body: JSON.stringify({ service, call, data }) };
  waiting.add(told);
  sendInLine(async () => {
    if (waiting.delete(told)) await post(told.body);
  }).catch(() => waiting.delete(told));
}
