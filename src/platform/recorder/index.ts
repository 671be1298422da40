/**
 * In a browser, what a phone would tell a vendor's service goes to the local platform, where tests and
 * people can read it. Losing a call never disturbs the app.
 */
export function record(service: string, call: string, data: unknown): void {
  const body = JSON.stringify({ service, call, data });
  fetch('/sandbox/recorded', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body,
    keepalive: body.length < 60000,
  }).catch(() => undefined);
}
