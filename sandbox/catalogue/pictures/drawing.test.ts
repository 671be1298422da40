import assert from 'node:assert/strict';
import { existsSync, mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, test } from 'node:test';
import { setTimeout as pause } from 'node:timers/promises';

import { PRODUCTS } from '../data/products.ts';
import { startPreparing } from './startPreparing.ts';

/** A folder without pictures: every one must be drawn. */
const folder = mkdtempSync(join(tmpdir(), 'mirelka-pictures-'));
process.env['SANDBOX_DATA'] = folder;
after(() => rmSync(folder, { recursive: true, force: true, maxRetries: 5 }));

test('lists do not wait for pictures that are being drawn', async context => {
  const { openShop } = await import('../../testing/shop.ts');
  const shop = await openShop();
  context.after(() => shop.close());
  const { call } = await shop.guest();
  let drawn = 0;
  const pictures = PRODUCTS.slice(0, 16).map(async ({ images }) => {
    const { url = '' } = images.find(({ size }) => size === '800') ?? {};
    await (await fetch(shop.origin + url)).arrayBuffer();
    drawn += 1;
  });
  // The first picture shows that drawing is under way.
  await Promise.race(pictures);
  assert.equal((await call('GET /commerce/v1/listing')).status, 200);
  assert.ok(drawn < 8, `${drawn} pictures came first`);
  await Promise.all(pictures);
});

test('the pictures of the home page are made ready ahead', async () => {
  const pictures = join(folder, 'pictures');
  const ready = () => (existsSync(pictures) ? readdirSync(pictures, { recursive: true }) : []).map(String);
  const stop = startPreparing();
  while (!ready().some(file => file.endsWith('hero-court_800.webp'))) await pause(20);
  stop();
});
