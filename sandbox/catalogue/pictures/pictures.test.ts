import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';

import sharp from 'sharp';

import { productById } from '../data/products.ts';
import { openShop, type Shop } from '../../testing/shop.ts';

let shop: Shop;
before(async () => {
  shop = await openShop();
});
after(() => shop.close());

const fetchPicture = async (path: string) => {
  const response = await fetch(shop.origin + path);
  return {
    status: response.status,
    type: response.headers.get('content-type'),
    bytes: Buffer.from(await response.arrayBuffer()),
  };
};

test('a product’s pictures come without a token, in the promised width, light and see-through', async () => {
  const { images } = productById(15697696)!;
  for (const { url, size } of images.filter(({ order, size: width }) => order === 1 || width === '300')) {
    const { status, type, bytes } = await fetchPicture(url);
    assert.deepEqual([status, type], [200, 'image/webp'], url);
    const { width, hasAlpha } = await sharp(bytes).metadata();
    assert.deepEqual([width, hasAlpha], [Number(size), true]);
    if (size === '300') assert.ok(bytes.length < 15_000, `${url} has ${bytes.length} bytes`);
  }
});

test('only pictures that exist are drawn', async () => {
  const folder = '/platform/media/products/15/69/76/96';
  for (const path of [
    `${folder}/15697696_9_300.webp`,
    `${folder}/15697696_1_99999.webp`,
    `${folder}/1_1_300.webp`,
    `${folder}/x`,
    '/platform/media/content/__proto___800.webp',
    '/platform/media/content/hero-court_801.webp',
    '/platform/media/films/..%2f..%2findex.ts',
  ]) {
    assert.equal((await fetchPicture(path)).status, 404, path);
  }
});

test('a film comes in the pieces that a player asks for, each with the length of the whole', async () => {
  const piece = async (range: string) => {
    const response = await fetch(`${shop.origin}/platform/media/films/court-season.mp4`, {
      headers: { range },
    });
    const { byteLength } = await response.arrayBuffer();
    return [response.status, response.headers.get('content-range'), byteLength];
  };
  assert.deepEqual(await piece('bytes=0-1'), [206, 'bytes 0-1/185652', 2]);
  assert.deepEqual(await piece('bytes=99999999-'), [416, 'bytes */185652', 0]);
});
