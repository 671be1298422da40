import assert from 'node:assert/strict';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { test } from 'node:test';

import { sendReply } from './http.ts';
import { Reply } from './router.ts';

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
