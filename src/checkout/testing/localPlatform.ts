import { spawn } from 'node:child_process';
import { request as sendRequest } from 'node:http';
import { resolve } from 'node:path';

import type { Answer, Request } from '@/testing/stubPlatform';

const SERVER = `
  const { openShop } = await import('./sandbox/testing/shop.ts');
  console.log((await openShop()).origin);
`;

/** Starts a local platform of its own, with products that cost round sums. */
export async function startLocalPlatform() {
  const server = spawn(process.execPath, ['--input-type=module', '--eval', SERVER], {
    cwd: resolve(__dirname, '../../..'),
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const origin = await new Promise<string>(take => {
    server.stdout.once('data', data => take(String(data).trim()));
  });

  const call = (method: string, path: string, headers: object = {}, body?: unknown) =>
    new Promise<{ status: number; body?: unknown } | 'no answer'>(take => {
      const options = { method, headers: { 'Content-Type': 'application/json', ...headers } };
      const sent = sendRequest(origin + path, options, async response => {
        const parts: Buffer[] = [];
        try {
          for await (const part of response) parts.push(part as Buffer);
        } catch {
          take('no answer');
          return;
        }
        const text = Buffer.concat(parts).toString();
        take({ status: response.statusCode!, body: text && JSON.parse(text) });
      });
      sent.on('error', () => take('no answer'));
      sent.end(body === undefined ? undefined : JSON.stringify(body));
    });

  return {
    /** Answers the app's requests. */
    answer: ({ method, path, query, headers, body }: Request): Promise<Answer> =>
      call(method, `/platform${path.replace(/^\/?/, '/')}?${new URLSearchParams(query)}`, headers, body),
    /** Sets a rule, or does anything else under the control surface. */
    control: (method: string, path: string, body?: unknown) => call(method, `/sandbox/${path}`, {}, body),
    visit: (path: string) => call('POST', path, { accept: 'text/html' }),
    stop: () => server.kill(),
  };
}
