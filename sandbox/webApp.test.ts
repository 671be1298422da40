import assert from 'node:assert/strict';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer, request as send } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, before, test } from 'node:test';

import { createWebApp, packWebApp } from './webApp.ts';

const SCRIPT = 'console.log("shop");'.repeat(200);
const HASHED = '/_expo/static/js/web/index-0123456789abcdef0123456789abcdef.js';
const SHARP_PICTURE = '/heart.f1bc3deccf30f79fd287d58911aa66b8@2x.png';

const folder = mkdtempSync(join(tmpdir(), 'mirelka-web-'));
const app = createWebApp(join(folder, 'dist'));
const server = createServer((request, response) => void app(request, response));

before(async () => {
  mkdirSync(join(folder, 'dist/_expo/static/js/web'), { recursive: true });
  writeFileSync(join(folder, 'secret.txt'), 'secret');
  writeFileSync(join(folder, 'dist/index.html'), '<!doctype html>');
  writeFileSync(join(folder, 'dist', HASHED), SCRIPT);
  writeFileSync(join(folder, 'dist', SHARP_PICTURE), '');
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
});
after(() => {
  server.close();
  server.closeAllConnections();
  rmSync(folder, { recursive: true });
});

const get = (path: string, headers: Record<string, string> = {}) =>
  fetch(`http://127.0.0.1:${(server.address() as AddressInfo).port}${path}`, { headers });

test('a place inside the app opens the app; a missing file is missing', async () => {
  for (const path of ['/', '/product/1001']) {
    const answer = await get(path, { accept: 'text/html' });
    assert.equal(answer.status, 200);
    assert.equal(answer.headers.get('cache-control'), 'no-cache');
    assert.equal(await answer.text(), '<!doctype html>');
  }
  assert.equal((await get('/missing.js')).status, 404);
  assert.equal((await get('/%ff')).status, 404);
});

test('hashed files travel packed and are kept for good, also when they were packed beforehand', async () => {
  for (const prepare of [async () => {}, () => packWebApp(join(folder, 'dist'))]) {
    await prepare();
    for (const encoding of ['br', 'gzip']) {
      const answer = await get(HASHED, { 'accept-encoding': encoding });
      assert.equal(answer.headers.get('content-encoding'), encoding);
      assert.match(answer.headers.get('cache-control') ?? '', /immutable/);
      assert.ok(Number(answer.headers.get('content-length')) < SCRIPT.length / 4);
      assert.equal(await answer.text(), SCRIPT);
    }
  }
  assert.match((await get(SHARP_PICTURE)).headers.get('cache-control') ?? '', /immutable/);
  const { headers } = await get('/');
  assert.equal((await get('/', { 'if-none-match': headers.get('etag') ?? '' })).status, 304);
});

test('nothing outside the folder can be read', async () => {
  const { port } = server.address() as AddressInfo;
  for (const path of ['/../secret.txt', '/%2e%2e/secret.txt', '/..%2fsecret.txt', '//../secret.txt']) {
    const status = await new Promise(resolve => {
      send({ port, path }, response => resolve(response.resume().statusCode)).end();
    });
    assert.equal(status, 404, path);
  }
});
