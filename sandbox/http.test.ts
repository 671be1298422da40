import assert from 'node:assert/strict';
import { createServer, request } from 'node:http';
import type { IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { test } from 'node:test';

import { sendReply } from './http.ts';
import { Reply } from './router.ts';
import { openShop } from './testing/shop.ts';

test('a film can be had piece by piece', async context => {
  const film = new Reply({ body: new Uint8Array(1000), headers: { 'content-type': 'video/mp4' } });
  const server = createServer((request, response) => void sendReply(request, response, film));
  context.after(() => server.close());
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  const cases: [string, number, string | null, number][] = [
    ['bytes=0-1', 206, 'bytes 0-1/1000', 2],
    ['bytes=900-', 206, 'bytes 900-999/1000', 100],
    ['bytes=5000-', 416, 'bytes */1000', 0],
    ['', 200, null, 1000],
  ];
  for (const [range, status, place, length] of cases) {
    const answer = await fetch(`http://127.0.0.1:${(server.address() as AddressInfo).port}`, {
      headers: { connection: 'close', ...(range && { range }) },
    });
    const { byteLength } = await answer.arrayBuffer();
    assert.deepEqual(
      [answer.status, answer.headers.get('content-range'), byteLength],
      [status, place, length],
    );
  }
});

test('pages of other origins and requests for other names are not let in', async context => {
  const now = () => new Date('2024-05-01T12:00:00Z');
  const shops = {
    local: await openShop({ now, host: '127.0.0.1' }),
    open: await openShop({ now, host: '0.0.0.0' }),
  };
  context.after(() => Object.values(shops).forEach(shop => shop.close()));
  const cases: [keyof typeof shops, Record<string, string>, number][] = [
    ['local', {}, 200],
    ['local', { host: 'localhost:8081', origin: 'http://localhost:8081' }, 200],
    ['local', { host: 'localhost:8081', origin: 'http://localhost:3000' }, 403],
    ['local', { host: 'localhost:8081', origin: 'https://evil.example' }, 403],
    ['local', { origin: 'null' }, 403],
    ['local', { host: 'evil.example:8081', origin: 'http://evil.example:8081' }, 403],
    ['local', { host: '192.168.0.7:8081' }, 403],
    ['open', { host: '192.168.0.7:8081', origin: 'http://192.168.0.7:8081' }, 200],
    ['open', { host: '192.168.0.7:8081', origin: 'https://evil.example' }, 403],
  ];
  for (const [shop, headers, expected] of cases) {
    // `fetch` sets both headers by itself.
    const { statusCode, headers: answered } = await new Promise<IncomingMessage>(resolve => {
      const options = { method: 'POST', headers };
      request(`${shops[shop].origin}/sandbox/open`, options, resolve).end('{"link":"mirelka://"}');
    });
    assert.equal(statusCode, expected, JSON.stringify(headers));
    assert.equal(answered.date, 'Wed, 01 May 2024 12:00:00 GMT');
    assert.equal(answered['access-control-allow-origin'], undefined);
  }
});

test('a foreign page is refused before it has sent its request', async context => {
  const shop = await openShop();
  context.after(() => shop.close());
  const headers = { origin: 'https://evil.example', 'content-length': 1_000_000 };
  const { statusCode, headers: answered } = await new Promise<IncomingMessage>((resolve, reject) => {
    request(
      `${shop.origin}/sandbox/open`,
      { method: 'POST', headers, signal: AbortSignal.timeout(5000) },
      resolve,
    )
      .on('error', reject)
      .write('{');
  });
  assert.deepEqual([statusCode, answered.connection], [403, 'close']);
});
